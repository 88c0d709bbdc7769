namespace Mobbi.UI;

/// <summary>Prefab of the loading overlay, which dims the screen and blocks touches.</summary>
sealed class BlockerPrefab : IPrefab
{
    /// <summary>Name of the loading overlay in the hierarchy.</summary>
    public string Name => "EmptyBlocker";

    /// <summary>Adds the dimmed background to the overlay.</summary>
    public void Build(SceneObject dialog)
    {
        DialogPrefab.AddDimmedCanvas(dialog, .25f);
        dialog.Add<EmptyBlockerView>();
    }
}
