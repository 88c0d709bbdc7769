using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class SupportIdentifierTests
{
    static string IdentifierPath => Path.Combine(Files.DataFolder, "uuid.txt");

    /// <summary>Restarts the app, and returns the support identifier after the first frame.</summary>
    static string RestartAndGetIdentifier()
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
        string identifier = RestartAndGetIdentifier();
        Assert.True(Guid.TryParse(identifier, out _));
        Assert.Equal(identifier, RestartAndGetIdentifier());

        File.WriteAllText(IdentifierPath, "from another app");
        Assert.Equal("from another app", RestartAndGetIdentifier());
    }

    [Fact]
    public void Label_shows_the_support_identifier()
    {
        World.Start();
        SupportIdentifierService.SetUUID("me");
        Assert.True(SupportIdentifierController.HasUUID);

        var label = new SceneObject(name: "Identifier").Add<UiLabel>();
        label.Add<SupportIdentifierController>();
        World.Step();

        Assert.Equal("me", label.Text);
    }

    [Fact]
    public void Cleared_support_identifier_stays_empty()
    {
        RestartAndGetIdentifier();

        SupportIdentifierService.ClearUUID();

        Assert.Equal("", SupportIdentifierService.GetUUID());
        Assert.False(SupportIdentifierController.HasUUID);
        Assert.Equal("", File.ReadAllText(IdentifierPath));
        Assert.Equal("", RestartAndGetIdentifier());
    }
}
