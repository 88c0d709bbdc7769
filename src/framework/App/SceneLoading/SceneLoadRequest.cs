namespace Mobbi;

/// <summary>Request for the <see cref="SceneLoader"/> to load a scene.</summary>
/// <param name="LabelReference">Asset label of the content that the scene requires. Only used for remote content.</param>
/// <param name="ShowLoadingAnimation">Whether to show an animation during loading, and then reveal the scene with a transition
/// effect.</param>
/// <param name="IsRemoteContent">Whether the content may have to be downloaded first.</param>
public sealed record SceneLoadRequest(string SceneName, bool ShowLoadingAnimation, bool IsRemoteContent, string? LabelReference);
