namespace Quillmark.Linking;

/// <summary>Turns links into commands.</summary>
public interface IDeepLinkSystem
{
    /// <summary>Adds a command; false if its word is taken.</summary>
    bool RegisterDeepLinkActivator(string key, Func<DeepLink> factory);

    /// <summary>Gives a word another command; false if nobody has registered it.</summary>
    bool ReplaceDeepLinkActivator(string key, Func<DeepLink> factory);

    /// <exception cref="ArgumentException">A parameter occurs twice.</exception>
    DeepLink Parse(string deepLink);
}
