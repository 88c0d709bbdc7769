namespace Quillmark.Core;

/// <summary>Writes the support identifier on its label.</summary>
public sealed class SupportIdentifierController : Component
{
    static string identifier = "";

    static SupportIdentifierController() => World.Ended += () => identifier = "";

    public static bool HasUUID => identifier.Length > 0;

    public static void SetUUID(string uuid) => identifier = uuid;

    protected override void OnStarted()
    {
        if (this.Get<UiLabel>() is { } label) label.Text = identifier;
    }
}
