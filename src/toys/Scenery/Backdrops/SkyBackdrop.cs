namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a view from high up in the air, with small fields far below and a bank of clouds at the horizon. Objects cannot land on the
/// ground.
/// </summary>
public sealed record SkyBackdrop : IPrefab
{
    public string Name => "Far below";

    public Pattern Ground { get; init; } = Pattern.Patchwork(new(0x50A858), new(0xE8D060));

    public Skyline Clouds { get; init; } = Skyline.Clouds();

    public void Build(SceneObject sceneObject)
    {
        const float GroundY = -18;
        const float HorizonZ = 66;
        sceneObject.AddScaledPrefab(new FloorPanel(Ground) { Width = 160, FrontZ = 16, BackZ = HorizonZ + 4, IsSolid = false },
            new(0, GroundY, 0));
        sceneObject.AddScaledPrefab(Clouds, new(0, GroundY + 2, HorizonZ), scale: 1.6f);
        var cloud = Model.Create(mesh => mesh.AddCloud(hasStick: false, colour: Clouds.NearColour));
        foreach (var (x, y, z) in new[] { (-15, -6, 24), (13, -8, 28), (-30, 3, 40), (23, 9, 44), (-14, 13, 46), (36, -1, 36) })
            sceneObject.AddModel("Cloud", cloud, new(x, y, z), scale: 1.7f);
    }
}
