using System.Diagnostics.CodeAnalysis;
using Quillmark.Collections;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.UI;

namespace Quillmark.Configuration.Local;

/// <summary>Provides the configuration values packaged with the app, which it loads at startup.</summary>
public class ConfigurationService : Singleton<ConfigurationService>, IConfigurationService
{
    IDataStore store = new DataStore();

    public virtual string BundleId => store["App.BundleId"];

    public virtual string AppStore => store["App.AppStore"];

    public virtual string Version => store["App.Version"];

    public virtual string BuildNumber => store["App.BuildNumber"];

    public virtual string DeploymentTarget => store["App.Deployment"] is { Length: > 0 } target ? target : "staging";

    public virtual IEnumerable<KeyValuePair<string, string>> Items => store.Items;

    public virtual bool TryGetValue(string key, [NotNullWhen(true)] out string? value) => store.TryGetValue(key, out value);

    protected override void OnInitialize()
    {
        store = ConfigurationSerializer.LoadFromResources(ConfigurationSerializer.DefaultReadPath);
        ConsoleView.RegisterCommand("about", _ => PrintAbout());
        ConsoleView.ExecuteCommand("about", []);
        base.OnInitialize();
    }

    void PrintAbout()
    {
        List<string> lines =
        [
            $" *** {AppInfo.ProductName} - {DateTime.Now} *** ",
            " --- Engine Configuration --- ",
            $" - BundleId: {AppInfo.Identifier}",
            $" - Version: {AppInfo.Version}",
            $" - PersistentDataPath: {Files.DataFolder}",
            $" - StreamingAssetsPath: {Files.PackagedFolder}",
            " --- App Configuration --- ",
            .. Items.Select(entry => $"{entry.Key}: {entry.Value}"),
            Environment.NewLine,
        ];
        Log.Info(string.Join(Environment.NewLine, lines));
    }
}
