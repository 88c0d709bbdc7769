namespace Mobbi.FoodFun;

/// <summary>Creates the oven of the baking game, with its door, dial, two indicator lights and heat glow.</summary>
static class BakingOven
{
    /// <summary>Adds the oven. It stays inactive until the baking step.</summary>
    public static OvenController AddTo(FoodFunSubScene scene, Vector3 position)
    {
        var oven = scene.Add<OvenController>(position, name: "Oven station");
        var body = scene.Add(BakingOvenModels.Oven, parent: oven.Transform);
        body.IsActive = false;
        body.WithBoxCollider(BakingOvenModels.Size, new(0, BakingOvenModels.Size.Y / 2, 0));
        oven.ovenGroup = body.Transform;
        oven.door = body.AddChild("Door", BakingOvenModels.Hinge).AddRenderer(BakingOvenModels.Door).Transform;
        oven.door.Object.WithBoxCollider(new(5.6f, 4, .3f), new(0, 2, 0));
        oven.ovenDialHandle = body.AddChild("Dial", BakingOvenModels.DialPosition).AddRenderer(BakingOvenModels.Dial).Transform;
        oven.ovenHeatWavesGroup = body.AddChild("Heat waves").AddRenderer(BakingOvenModels.HeatWaves).Transform;
        oven.ovenBowlPoint = body.AddChild("Bowl position", new(0, .7f, -.3f), scale: .78f).Transform;
        oven.yellowLightGlow = AddLight(BakingOvenModels.YellowLight, Palette.Honey);
        oven.coralLightGlow = AddLight(BakingOvenModels.CoralLight, BakingModels.Coral);
        oven.heat = body.AddChild("Heat", new(0, 3.4f, -1.8f));
        oven.heat.Add<Glow>(static heat =>
        {
            heat.Colour = Palette.Carrot;
            heat.Radius = 2.6f;
            heat.Range = 5;
        });
        return oven;

        SceneObject AddLight(Vector3 position, Colour colour)
        {
            var light = body.AddChild("Light", position);
            light.AddRenderer(BakingOvenModels.Light).Colour = colour;
            light.Add<Glow>(glow => glow.Colour = colour).Radius = 1;
            return light;
        }
    }
}
