namespace Mobbi.Treehouse;

/// <summary>Creates the torch that the searcher lights up the house with.</summary>
static class PeekTorch
{
    /// <summary>Adds the torch and its light, and passes them to the scene controller.</summary>
    public static void AddTo(PeekScene scene, Controller_PEEK game)
    {
        var torch = scene.Add(Toy.Torch(Palette.Poppy), scale: 1.2f).DisableColliders();
        game.torchProp = torch.Add<BaseProp>(static prop => prop.holdPosition = HoldPosition.RightHand);
        game.attachPoint = torch.AddChild("Lamp", new(-.6f, .24f, 0)).Transform;
        game.torch = AddLight(scene);
    }

    /// <summary>Adds the torch's light spot, and the beam between the torch and the spot.</summary>
    static Torch_PEEK AddLight(PeekScene scene)
    {
        var spot = scene.Add("Spot", new(0, 3, -.75f));
        spot.AddRenderer(ParticleArt.Glow, new Vector2(3.4f), order: 2).Colour = new(1, .9f, .5f, Alpha: .34f);
        spot.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFE9A8);
            glow.Radius = .1f;
            glow.Range = 4;
        });
        var beam = scene.Add("Beam", new(3.5f, 3.6f, -.7f));
        beam.AddRenderer(PeekModels.Beam, new Vector2(PeekModels.BeamLength, 1.3f), order: 1).Pivot = new(0, .5f);
        var light = scene.Add<Torch_PEEK>(name: "Torch light");
        light.spot = spot.Transform;
        light.flashlight = beam.Add<Flashlight_PEEK>(flashlight =>
        {
            flashlight.spot = spot.Transform;
            flashlight.divider = PeekModels.BeamLength;
        });
        return light;
    }

    /// <summary>Adds a hold point for the torch to a figure's right hand, angled so that the torch points at the house.</summary>
    public static PropHoldPoint AddGrip(SceneObject person)
    {
        var grip = person.Require(HoldSockets.RightHand).AddChild("Torch", new Vector3(.1f, -.24f, 0));
        grip.Transform.LocalRotation = Angle.Euler(0, 180, 0);
        return grip.Add<PropHoldPoint>(static hand => hand.holdPosition = HoldPosition.RightHand);
    }
}
