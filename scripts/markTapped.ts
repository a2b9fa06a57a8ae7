import { NodeTypes, type NodeTransform } from '@vue/compiler-core'

/** Marks whatever a template gives a tap handler, so that one style lets it answer the finger. */
export const markTapped: NodeTransform = (node) => {
  if (node.type !== NodeTypes.ELEMENT) return
  const isTapped = node.props.some(
    (prop) =>
      prop.type === NodeTypes.DIRECTIVE &&
      prop.name === 'on' &&
      prop.exp &&
      prop.arg?.type === NodeTypes.SIMPLE_EXPRESSION &&
      prop.arg.content === 'click',
  )
  if (!isTapped || node.tag === 'button') return
  if (node.props.some((prop) => prop.name === MARK)) return
  node.props.push({
    type: NodeTypes.ATTRIBUTE,
    name: MARK,
    nameLoc: node.loc,
    value: undefined,
    loc: node.loc,
  })
}

const MARK = 'data-tap'
