import UIKit

/// The app's one window; the storyboard that the scene names fills it.
class SceneDelegate: UIResponder, UIWindowSceneDelegate {

    var window: UIWindow?
}
