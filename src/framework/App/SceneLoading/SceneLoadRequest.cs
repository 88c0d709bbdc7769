namespace Mobbi;

/// <summary>What the loading scene is told to load.</summary>
/// <param name="LabelReference">The label of the content that the scene needs, if it may have to be fetched.</param>
/// <param name="ShowLoadingAnimation">Shows something to watch meanwhile, and unveils the scene.</param>
/// <param name="IsRemoteContent">Whether to look first if the content is on the device.</param>
public sealed record SceneLoadRequest(string SceneName, bool ShowLoadingAnimation, bool IsRemoteContent, string? LabelReference);
