using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class SupportIdentifierTests
{
    static string Shared => Path.Combine(Files.Folder, "uuid.txt");

    static string Start()
    {
        World.Start();
        SupportIdentifierService.Instance.Initialize();
        Assert.Equal("", SupportIdentifierService.GetUUID());
        World.Step();
        return SupportIdentifierService.GetUUID();
    }

    [Fact]
    public void An_installation_keeps_the_identifier_that_it_shares_with_others()
    {
        File.Delete(Shared);
        string made = Start();
        Assert.True(Guid.TryParse(made, out _));
        Assert.Equal(made, Start());
        File.WriteAllText(Shared, "from another app");
        Assert.Equal("from another app", Start());
        var label = new SceneObject("Identifier").Add<UiLabel>();
        label.Add<SupportIdentifierController>();
        World.Step();
        Assert.Equal(("from another app", true), (label.Text, SupportIdentifierController.HasUUID));

        SupportIdentifierService.ClearUUID();
        Assert.Equal(("", false, ""), (SupportIdentifierService.GetUUID(), SupportIdentifierController.HasUUID, File.ReadAllText(Shared)));
        Assert.Equal("", Start());
    }
}
