namespace Quillmark.Core;

/// <summary>Shows the support identifier of the <see cref="SupportIdentifierService"/> in the label on the same object.</summary>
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
