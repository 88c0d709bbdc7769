using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class SupportIdentifierTests
{
    static string IdentifierPath => Path.Combine(Files.DataFolder, "uuid.txt");

    static string Start()
    {
        World.Start();
        SupportIdentifierService.Instance.Initialize();
        Assert.Equal("", SupportIdentifierService.GetUUID());
        World.Step();
        return SupportIdentifierService.GetUUID();
    }

    [Fact]
    public void Support_identifier_is_created_once_and_shared_with_other_apps()
    {
        File.Delete(IdentifierPath);
        string created = Start();
        Assert.True(Guid.TryParse(created, out _));
        Assert.Equal(created, Start());
        File.WriteAllText(IdentifierPath, "from another app");
        Assert.Equal("from another app", Start());
        var label = new SceneObject("Identifier").Add<UiLabel>();
        label.Add<SupportIdentifierController>();
        World.Step();
        Assert.Equal("from another app", label.Text);
        Assert.True(SupportIdentifierController.HasUUID);

        SupportIdentifierService.ClearUUID();
        Assert.Equal("", SupportIdentifierService.GetUUID());
        Assert.False(SupportIdentifierController.HasUUID);
        Assert.Equal("", File.ReadAllText(IdentifierPath));
        Assert.Equal("", Start());
    }
}
