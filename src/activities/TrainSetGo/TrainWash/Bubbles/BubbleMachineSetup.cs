using Toybox.Toys.Thoughts;

namespace Mobbi.TrainSetGo;

/// <summary>Extension methods that add soap bubbles and a bubble machine to a station.</summary>
static class BubbleMachineSetup
{
    const float Size = .78f;

    static readonly Vector3 nozzlePosition = new(0, 2.75f, 0);

    // Model of the bubble machine with a round face, full cheeks and a funnel as its hat.
    static readonly Model machine = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey).ForBothSides(.55f, x => mesh.AddSphere(new(x, .16f, -.25f), new Vector3(.36f, .2f, .5f), detail: 4));
        mesh.SetPaint(Palette.Plum.Mix(Palette.Blossom, .25f)).AddSphere(new(0, 1.08f, 0), new Vector3(1.1f, .95f, .95f), detail: 8);
        DrawFunnel(mesh);
        mesh.ForBothSides(.36f, x => DrawEyeAndCheek(mesh, x));
        // Mouth of the bubble machine.
        using (mesh.PushTransform(0, .9f, -.94f)) mesh.SetPaint(Palette.Poppy).AddUprightRing(radius: .14f, thickness: .07f, segments: 14);
    });

    /// <summary>
    /// Adds a bubble machine. It points towards the middle of the station, away from the buttons at the edges of the screen.
    /// </summary>
    /// <param name="pitch">Pitch of the nozzle, in degrees. Positive values point down.</param>
    public static BubbleStation_TWSH AddBubbleMachine(this StationGround ground, Vector3 position, float pitch = -32)
    {
        var bubbles = ground.AddBubbles("Machine bubbles", position + nozzlePosition * Size, count: 20, width: 2.1f);
        bubbles.emitterDirection.LocalEulerAngles = new(pitch, position.X < 0 ? 108 : -108, 0);
        bubbles.spawnVelocity = new(8, 26);
        bubbles.spawnVelocityRotationOffsest = new(-18, 18);

        var sceneObject =
            ground.Object.AddChild("Bubble machine", position, scale: Size).WithModel(machine).WithStandingBox(new(2.5f, 2.8f, 1.9f));
        AddBubbleSprite(sceneObject.AddChild("Next bubble", nozzlePosition.Add(y: .1f)), width: 1.25f);
        var station = sceneObject.Add<BubbleStation_TWSH>(station => station.bubbleController = bubbles);
        station.OnTap += _ => sceneObject.TriggerAnimation("Wobble");
        return station;
    }

    /// <summary>Adds a pool of soap bubbles to a station, and returns its controller.</summary>
    /// <param name="position">Position of the emitter.</param>
    /// <param name="count">Number of bubbles in the pool.</param>
    /// <param name="width">Diameter of the largest bubbles, in units.</param>
    public static PoppingBubbleController_TWSH AddBubbles(this StationGround ground, string name, Vector3 position, int count, float width)
    {
        var pool = ground.Object.AddChild(name, position);
        var controller = pool.Add<PoppingBubbleController_TWSH>();
        controller.emitterDirection = pool.AddChild("Emitter").Transform;
        controller.burstPSystem = BubbleArt.Burst.Instantiate(pool.Transform, isActive: false).Require<ParticleSystem>();
        controller.burstPSystem.PlaysOnStart = true;
        for (int i = 0; i < count; i++) AddBubble(pool, controller, width);
        return controller;
    }

    static void AddBubble(SceneObject pool, PoppingBubbleController_TWSH controller, float width)
    {
        var bubble = pool.AddChild("Bubble");
        bubble.IsActive = false;
        bubble.Add<PhysicsBody>(body => body.IsDynamic = false);
        // The collider is larger than the bubble, because a moving bubble is hard to tap.
        bubble.Add<SphereCollider>(collider => collider.Radius = width * .62f).IsTrigger = true;
        AddBubbleSprite(bubble, width);
        controller.bubbles.Add(bubble.Add<PoppingBubble>(bubble => bubble.bubbleController = controller));
    }

    static void AddBubbleSprite(SceneObject parent, float width) => parent.Add<SpriteRenderer>(film =>
    {
        film.Texture = ParticleArt.Bubble;
        film.Size = new(width);
    });

    static void DrawFunnel(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 22, edgeRadius: .06f, new(0, 1.85f), new(.36f, 1.85f), new(.34f, 2.2f),
            new(.7f, 2.6f), new(.56f, 2.62f), new(0, 2.4f));
        using (mesh.PushTransform(0, 2.62f, 0)) mesh.SetPaint(Palette.Poppy).AddFlatRing(radius: .66f, thickness: .1f, segments: 22);
    }

    static void DrawEyeAndCheek(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(x, 1.42f, -.78f), new Vector3(.23f, .27f, .14f), detail: 4);
        mesh.SetPaint(Palette.Night).AddSphere(new(x * .95f, 1.48f, -.88f), new Vector3(.12f, .14f, .07f), detail: 3);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(x * 1.7f, .95f, -.66f), radius: .26f, detail: 4);
    }
}
