import { constitutionConfig } from './endpoints/constitutionConfig'
import { request } from './request'
import { requestModule } from './SimpleRequest'

/** The request module of the running section. */
export const ConstitutionRequest = {
  ...requestModule(constitutionConfig),
  uploadFace: request.uploadFace,
}
