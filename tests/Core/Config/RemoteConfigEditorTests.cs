using System.Text;
using Quillmark.Configuration.Remote;

namespace Toybox.Core.Tests;

public sealed class RemoteConfigEditorTests
{
    [Fact]
    public void Editor_reloads_the_file_after_every_change()
    {
        File.WriteAllText(RemoteConfigFile.Path, S3RemoteConfigEditor.SampleXml);
        File.SetLastWriteTimeUtc(RemoteConfigFile.Path, new DateTime(2020, 1, 1));

        World.Start();
        IRemoteConfig config = new SceneObject(name: "Values").Add<S3RemoteConfigEditor>();
        RealTime.WaitUntil(() => config.TryGetValue("Common.killswitch.Application.Enabled", out bool isEnabled) && isEnabled);
        Files.WriteAtomic(RemoteConfigFile.Path, Encoding.UTF8.GetBytes(RemoteConfigFile.Create(("SampleVar", "2"))));
        RealTime.WaitUntil(() => config.TryGetValue("SampleVar", out int _));
    }
}
