namespace Mobbi.FoodFun;

/// <summary>Creates the oven of the baking game, with its door, its dial, two lights and the glow of its heat.</summary>
static class BakingOven
{
    /// <summary>Adds the oven, which is inactive until the last step of the baking game.</summary>
    public static OvenController AddTo(FoodFunSubScene scene, Vector3 position)
    {
        var oven = scene.Add<OvenController>(position, name: "Oven's place");
        var body = scene.Add(BakingModels.Oven, parent: oven.Transform);
        body.IsActive = false;
        body.WithBoxCollider(new(6.4f, 6.3f, 4.4f), new(0, 3.15f, 0));
        oven.ovenGroup = body.Transform;
        oven.door = body.AddChild("Door", BakingModels.OvenHinge).AddRenderer(BakingModels.OvenDoor).Transform;
        oven.door.Object.WithBoxCollider(new(5.6f, 4, .3f), new(0, 2, 0));
        oven.ovenDialHandle = body.AddChild("Dial", new(-1.6f, 5.35f, -2.3f)).AddRenderer(BakingModels.Dial).Transform;
        oven.ovenHeatWavesGroup = body.AddChild("Heat waves").AddRenderer(BakingModels.HeatWaves).Transform;
        oven.ovenBowlPoint = body.AddChild("Bowl's place", new(0, .7f, -.3f), scale: .78f).Transform;
        oven.yellowLightGlow = AddLight(BakingModels.YellowLight, Palette.Honey);
        oven.coralLightGlow = AddLight(BakingModels.CoralLight, BakingModels.Coral);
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
            light.AddRenderer(BakingModels.Light).Colour = colour;
            light.Add<Glow>(glow => glow.Colour = colour).Radius = 1;
            return light;
        }
    }
}
