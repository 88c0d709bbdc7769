namespace Mobbi.AmusementPark;

/// <summary>Builds the gears of the gear puzzle: prefabs for the board, and models for the tray.</summary>
sealed class GearPrefabs(SubScene scene)
{
    public SmallGear AddSmallGear(Colour colour)
    {
        var gear = AddGear<SmallGear>("Small gear", colour, GearSizes.SmallTeeth, GearSizes.SmallRadius);
        gear.GearSize = 1.1f * GearSizes.SmallRadius;
        gear.gearOutline = GearPanels.AddRim(gear.gearCanvas.Object, Palette.Milk, GearSizes.SmallRadius + .1f);
        return gear;
    }

    T AddGear<T>(string name, Colour colour, int teeth, float radius) where T : BoardGear, new()
    {
        var prefab = scene.MakeTemplate(name);
        prefab.AddTouchArea(radius + .06f);
        var visual = prefab.AddChild("Look");
        AddWheel(colour, teeth, radius, visual.Transform);
        var input = prefab.Add<MobbiTouchInput>();
        return prefab.Add<T>(gear =>
        {
            gear.touchInput = input;
            gear.gearCanvas = visual.Transform;
            var toothDirections = Angle.Directions(teeth, GetModelRotation(teeth));
            gear.CogTips = [.. toothDirections.Select(direction => prefab.AddChild("Tip", new(direction * radius, 0)).Transform)];
        });
    }

    // Returns the rotation of a gear's model, in degrees. Small gears are rotated by half a tooth, so that they have a gap at the top,
    // where large gears have a tooth.
    static float GetModelRotation(int teeth) => teeth == GearSizes.SmallTeeth ? 180f / teeth : 0;

    public LargeGear AddLargeGear()
    {
        var gear = AddGear<LargeGear>("Big gear", Palette.Poppy, GearSizes.LargeTeeth, GearSizes.LargeRadius);
        gear.GearSize = GearSizes.LargeRadius;
        return gear;
    }

    /// <summary>Adds a gear model, centred on its parent.</summary>
    public SceneObject AddWheel(Colour colour, int teeth, float radius, Transform parent)
    {
        const float ModelRadiusPerTooth = .1f;
        const float ToothHeight = .09f;
        var pivot = scene.Add("Wheel", default, new(0, 0, GetModelRotation(teeth)), parent: parent);
        float modelRadius = teeth * ModelRadiusPerTooth;
        float scale = radius / (modelRadius * scene.ToyScale);
        // The origin of the model is at its lowest tooth.
        float centreHeight = (modelRadius + ToothHeight) * scene.ToyScale * scale;
        var wheel = scene.Add(Toy.Gear(colour, teeth), new(0, -centreHeight, 0), scale: scale, parent: pivot.Transform).DisableColliders();
        wheel.Get<Animator>()?.Remove();
        return pivot;
    }
}
