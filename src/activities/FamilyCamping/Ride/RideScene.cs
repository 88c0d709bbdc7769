namespace Mobbi.FamilyCamping;

/// <summary>Sub-scene of the drive to the camp at sunrise. The van stays in the middle while wheat fields and hills scroll past.</summary>
sealed class RideScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        ViewSettings.SetCamera(new(0, 2.7f, -10.4f), new(0, 2.05f, 2));
        ViewSettings.ambientLoop = Sound.GetClip("sfx_tsg_ambience_countryside_loop");
        var scenery = new RoadScenery(this).Add();
        scenery.activeSceneCheckObject = ViewSettings;
        AddController<VanTransitionController>().van = new CampingVanBuilder(this).AddVan(scenery);
        Add(SkyPrefabs.Sun, new(-9.4f, 5.2f, 19), scale: 1.2f);
    }
}
