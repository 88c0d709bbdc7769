namespace Quillmark.Core;

/// <summary>Writes the support identifier on its label.</summary>
public sealed class SupportIdentifierController : Component
{
    static string mUUID = "";

    static SupportIdentifierController() => World.Ended += () => mUUID = "";

    public static bool HasUUID => mUUID.Length > 0;

    public static void SetUUID(string uuid) => mUUID = uuid;

    protected override void OnStarted()
    {
        if (this.Get<UiLabel>() is { } label) label.Text = mUUID;
    }
}
