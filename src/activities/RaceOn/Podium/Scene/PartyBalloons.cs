namespace Mobbi.RacingCars;

/// <summary>Extension method that adds a bunch of balloons to the award ceremony.</summary>
static class PartyBalloons
{
    /// <summary>Adds a present with a bunch of balloons tied to it.</summary>
    public static void AddBalloons(this Scene scene)
    {
        var template = scene.AddBalloonPrefab();
        scene.Add(Toy.Present(Palette.Honey, Palette.Plum), new(3.75f, 0, 3.5f)).AddTapResponse(sound: "box_rattle");
        var bunch = scene.Add("Balloons", new(3.75f, .6f, 3.5f));
        bunch.Add<BalloonGroupDispenser>(dispenser =>
        {
            dispenser.connectedRigidbody = bunch.Add<PhysicsBody>(static body => body.IsDynamic = false);
            dispenser.balloonPrefab = template;
            dispenser.randomColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];
        });
    }

    static Balloon_TRPY AddBalloonPrefab(this Scene scene)
    {
        var template = scene.Add("Balloon");
        template.IsActive = false;
        var skin = template.AddChild("Skin");
        skin.Transform.Sizing = Sizing.Toy;
        skin.AddRenderer(PartyBalloon.Model);
        skin.Add<Animator>(static animator => animator.Controller = PartyBalloon.Controller);
        AddBalloonPhysics(template);
        template.Add<BaseProp>(static prop =>
        {
            prop.returnToOrigin = false;
            prop.draggingPlane = new(0, 0, -1.6f);
        });
        var popEffect = scene.Add(PartyBalloon.PopEffect);
        popEffect.IsActive = false;
        return template.Add<Balloon_TRPY>(balloon =>
        {
            balloon.floatSpeed = .65f;
            balloon.popPSystem = popEffect.Require<ParticleSystem>();
            balloon.cord = template.AddChild("String").Add<LineRenderer>(static line =>
            {
                line.Width = .025f;
                line.Colour = Palette.Milk;
            });
        });
    }

    static void AddBalloonPhysics(SceneObject balloon)
    {
        balloon.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .39f;
            collider.Centre = new(0, .46f, 0);
        });
        balloon.Add<PhysicsBody>(static body =>
        {
            body.IsDynamic = false;
            body.UsesGravity = false;
            body.Drag = .6f;
            body.FrozenAxes = Axes.MoveZ | Axes.Rotate;
        });
    }
}
