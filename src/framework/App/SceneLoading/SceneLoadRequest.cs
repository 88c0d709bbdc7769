namespace Mobbi;

/// <summary>Request for the <see cref="SceneLoader"/> to load a scene.</summary>
/// <param name="LabelReference">Asset label of the content that the scene requires. Only used for remote content.</param>
/// <param name="ShowLoadingAnimation">Whether to show an animation during loading, and a transition effect that reveals the scene.</param>
/// <param name="IsRemoteContent">Whether the content may first have to be downloaded.</param>
public sealed record SceneLoadRequest(string SceneName, bool ShowLoadingAnimation, bool IsRemoteContent, string? LabelReference);
