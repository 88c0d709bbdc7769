namespace Quillmark.Linking;

/// <summary>Parses deep links, and creates the command that each of them triggers, such as opening a web page.</summary>
public interface IDeepLinkSystem
{
    /// <summary>Registers the factory of a deep link command. Returns false if the key is already registered.</summary>
    bool RegisterDeepLinkActivator(string key, Func<DeepLink> factory);

    /// <summary>Replaces the factory of a registered deep link command. Returns false if the key is not registered.</summary>
    bool ReplaceDeepLinkActivator(string key, Func<DeepLink> factory);

    /// <summary>Creates the command for a deep link. For an unknown command, returns an <see cref="InvalidDeepLink"/>.</summary>
    /// <exception cref="ArgumentException">A parameter occurs twice.</exception>
    DeepLink Parse(string deepLink);
}
