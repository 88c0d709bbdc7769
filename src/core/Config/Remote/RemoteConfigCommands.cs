using Quillmark.UI;

namespace Quillmark.Configuration.Remote;

/// <summary>Console commands that show the remote configuration and override its values until the next download.</summary>
sealed class RemoteConfigCommands(S3RemoteConfig config)
{
    const int RulerLength = 22;

    public void Register()
    {
        ConsoleView.RegisterCommand("remote_cfg_info", _ => PrintInfo());
        ConsoleView.RegisterCommand("remote_cfg_add", AddTemporaryValue);
    }

    void PrintInfo()
    {
        string[] lines =
        [
            new('∨', RulerLength),
            $"remote config url: {config.Url}",
            $"remote config local path: {S3RemoteConfig.remoteConfigPath}",
            "remote config vars:",
            config.ToString(),
            new('∧', RulerLength),
        ];
        ConsoleView.Echo(string.Join('\n', lines), Log.Level.Info);
    }

    void AddTemporaryValue(string[] words)
    {
        if (words is not [var key, var text])
        {
            ConsoleView.Echo("Expecting arguments in the form \"<key> <value>\".", Log.Level.Error);
            return;
        }
        object value = RemoteConfigDocument.ParseValue(text);
        string change = config.HasValue(key) ? "Temporarily replacing existing key" : "Temporarily added new key";
        config.SetValue(key, value);
        ConsoleView.Echo($"{change} \"{key}\" with value \"{value}\" of type \"{value.GetType().Name}\"", Log.Level.Info);
        config.NotifyListeners();
    }
}
