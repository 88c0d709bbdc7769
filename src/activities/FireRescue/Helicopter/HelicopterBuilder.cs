using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>Builds the rescue helicopter with its rotor, pilot's seat and water hose.</summary>
sealed class HelicopterBuilder
{
    /// <summary>Z coordinate of the helicopter. It flies behind the mission sites, so that it faces the camera during a mission.</summary>
    public const float Depth = 1.5f;

    const float PadHeight = .08f;

    readonly Scene scene;

    public HelicopterBuilder(Scene scene, HelicopterHighSceneController game, Transform stage)
    {
        this.scene = scene;
        var body = scene.Add("Helicopter", new(0, PadHeight, Depth), new(0, 90, 0));
        body.Layer = MissionSite.NoWaterCollisionLayer;
        body.Add<MobbiTouchInput>();
        // The colliders do not cover the pilot and the rotor, which the player can touch on the ground.
        body.AddTouchArea(new(1.3f, .9f, 2.5f), new(0, .75f, .1f));
        body.AddTouchArea(new(.7f, .8f, 1.9f), new(0, 2, -1.9f));
        var visual = AddVisual(body);
        AddController(body, visual, game, stage);
        AddRotor(visual);
        Water = new WaterHoseBuilder(scene).AddTo(visual, stage);
    }

    public HelicopterHighWaterController Water { get; }

    static SceneObject AddVisual(SceneObject body)
    {
        var visual = body.AddChild("Look");
        visual.Transform.Sizing = Sizing.Toy;
        visual.Add<Animator>(static animator => animator.Controller = HelicopterAnimators.Helicopter);
        foreach (var model in (Model[])[HelicopterModels.Body, HelicopterModels.FinsAndSkids])
            visual.AddChild("Part").Add<ModelRenderer>(renderer => renderer.Model = model);
        return visual;
    }

    static void AddRotor(SceneObject visual)
    {
        var rotor = visual.AddChild("Rotor", HelicopterModels.RotorPosition, new(-90, 0, 0));
        rotor.Layer = MissionSite.NoWaterCollisionLayer;
        var blades = rotor.AddChild("Blades");
        blades.Add<ModelRenderer>(static renderer => renderer.Model = HelicopterModels.Rotor);
        rotor.AddTouchArea(new(7.4f, 3, 1.9f), new(0, 0, .1f));
        rotor.Add<MobbiTouchInput>();
        var propeller = rotor.Add<HelicopterPropellor>();
        propeller.propeller = blades.Transform;
        propeller.tailRotor = visual.AddChild("Tail rotor", HelicopterModels.TailRotorPosition).Transform;
        propeller.tailRotor.Add<ModelRenderer>(static renderer => renderer.Model = HelicopterModels.TailRotor);
    }

    void AddController(SceneObject body, SceneObject visual, HelicopterHighSceneController game, Transform stage)
    {
        var helicopter = body.Add<HelicopterController>();
        helicopter.animator = visual.Require<Animator>();
        helicopter.seat = visual.AddChild("Seat", new(0, HelicopterModels.SeatHeight, .1f), new(-8, 0, 0)).Add<AttachPoint>();
        helicopter.seat.shouldTriggerSit = true;
        helicopter.tapTarget = scene.Add("Tap target").Transform;
        helicopter.backgroundParallaxPlane = scene.Add("Tap plane", new(0, 0, Depth)).Transform;
        helicopter.helicopterLandingPad = stage.Object.AddChild("Landing pad", new(0, PadHeight, Depth)).Transform;
        helicopter.fullFlyingCollider = body.AddTouchArea(new(2.2f, 3, 4.4f), new(0, 1.5f, -.5f));
        helicopter.takeOffHopCurve = new((0, 0), (.08f, 0), (.42f, 1), (.82f, 0), (.9f, .06f), (1, 0));
        helicopter.takeOffCurve = new((0, 0), (.25f, -.05f), (.6f, .5f), (1, 0));
        helicopter.rainbow = visual.AddChild("Rainbow", new(0, 3.5f, -5.5f), new(0, -90, 0)).Add<RainbowTrail>();
        foreach (var pilot in game.pilots) pilot.attachPoints = [helicopter.seat, pilot.stationAttachPoint];
    }
}
