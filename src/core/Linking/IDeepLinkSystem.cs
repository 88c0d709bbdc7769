namespace Quillmark.Linking;

/// <summary>Parses deep links and creates the commands that they trigger, such as opening a web page.</summary>
public interface IDeepLinkSystem
{
    /// <summary>Registers a deep link command. Returns false if the key is already registered.</summary>
    /// <param name="key">Name of the command in the link.</param>
    /// <param name="factory">Creates the command.</param>
    bool RegisterDeepLinkActivator(string key, Func<DeepLink> factory);

    /// <summary>Replaces a registered deep link command. Returns false if the key is not registered.</summary>
    /// <param name="key">Name of the command in the link.</param>
    /// <param name="factory">Creates the new command.</param>
    bool ReplaceDeepLinkActivator(string key, Func<DeepLink> factory);

    /// <summary>Parses a deep link and creates its command. Returns an <see cref="InvalidDeepLink"/> if the command is unknown.</summary>
    /// <exception cref="ArgumentException">A parameter occurs twice.</exception>
    DeepLink Parse(string deepLink);
}
