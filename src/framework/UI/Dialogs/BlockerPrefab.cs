namespace Mobbi.UI;

/// <summary>Prefab of an empty overlay that dims the screen and blocks touches while something is loading.</summary>
sealed class BlockerPrefab : IPrefab
{
    public string Name => "EmptyBlocker";

    public void Build(SceneObject dialog)
    {
        DialogPrefab.AddDimmedCanvas(dialog, .25f);
        dialog.Add<EmptyBlockerView>();
    }
}
