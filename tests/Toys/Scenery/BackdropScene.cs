using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

/// <summary>Test scene that contains only a backdrop.</summary>
sealed class BackdropScene(IPrefab prefab, float toyScale) : SubScene
{
    public override float ToyScale => toyScale;

    public static BackdropScene Open(IPrefab prefab, float toyScale = 1)
    {
        BackdropScene scene = new(prefab, toyScale);
        PlaySession.Open(scene);
        return scene;
    }

    protected override void Build()
    {
        Add(prefab);
        if (prefab is not TableBackdrop) return;
        ViewSettings.cameraRef.LocalPosition = TableBackdrop.CameraPosition * toyScale;
        ViewSettings.gyroPivotRef.LocalPosition = default;
    }
}
