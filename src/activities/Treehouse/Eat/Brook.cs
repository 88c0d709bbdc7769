namespace Mobbi.Treehouse;

/// <summary>Creates the brook and its bridge, which spins.</summary>
static class Brook
{
    /// <summary>Adds the brook and its spinning bridge.</summary>
    /// <param name="figures">Figures that can stand on the bridge.</param>
    public static SpinningBridge AddTo(EatScene scene, List<Tottle_TH> figures)
    {
        Vector3 position = new(4, .5f, -1.15f);
        scene.AddToyRoot("Brook", position with { Y = .01f }).AddRenderer(CampsiteModels.Brook);
        scene.AddToyRoot("Posts", position).AddRenderer(CampsiteModels.BridgePosts);
        var bridge = scene.AddToyRoot("Bridge", position);
        bridge.AddRenderer(CampsiteModels.Bridge);
        // Any deeper, it would trap figures that are dropped behind the bridge.
        bridge.AddTouchArea(new Vector3(5, .9f, 1.6f));
        var spinner = bridge.Add<SpinningBridge>(spinningBridge => spinningBridge.bridgeAttachPoint =
            scene.AddAttachPoint("Bridge attach point", new(0, .14f, 0), parent: bridge.Transform));
        foreach (var figure in figures) figure.AddAttachPoint(spinner.bridgeAttachPoint);
        return spinner;
    }
}
