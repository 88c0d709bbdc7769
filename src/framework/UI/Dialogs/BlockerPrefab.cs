namespace Mobbi.UI;

/// <summary>Prefab of an empty overlay that dims the screen and blocks touches while something is loading.</summary>
sealed class BlockerPrefab : IPrefab
{
    /// <summary>Name of the loading overlay in the hierarchy.</summary>
    public string Name => "EmptyBlocker";

    /// <summary>Adds the dimmed screen to the object.</summary>
    public void Build(SceneObject dialog)
    {
        DialogPrefab.AddDimmedCanvas(dialog, .25f);
        dialog.Add<EmptyBlockerView>();
    }
}
