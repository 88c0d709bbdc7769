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
    public void An_installation_keeps_the_identifier_that_it_shares_with_others()
    {
        File.Delete(IdentifierPath);
        string made = Start();
        Assert.True(Guid.TryParse(made, out _));
        Assert.Equal(made, Start());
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
