using Toybox.Toys.Effects;
using Toybox.Toys.Household;

namespace Mobbi.SpaceExplorers;

/// <summary>Astronaut floating outside the shuttle, with rocket boots and a hose as a tether.</summary>
/// <param name="playZ">Z coordinate of the plane in which the player drags the astronaut.</param>
sealed class SpacewalkerPrefab(SubScene scene, SJ_Controller game, float playZ)
{
    static readonly AnimatorController spacewalker = AnimalControllers.Person
        .WithClips("Floating person", FindWeightlessClip)
        .With("Spacewalker", AnimatorState.While("isFlying", SpaceClips.Boosting));

    /// <summary>Returns the zero-gravity replacement for an animator state's clip, or null to keep the original.</summary>
    static Clip? FindWeightlessClip(AnimatorState state)
    {
        if (state.Clip == FigureClips.Idling) return WeightlessClips.Floating;
        bool isHoldingItem = state.Clip == FigureClips.Holding && state.Name == "Idle";
        return isHoldingItem ? WeightlessClips.FloatingHolding : null;
    }

    /// <summary>Adds an astronaut of the given type.</summary>
    public SJ_Astronaut Build(PilotType type)
    {
        // The figure is a child object with an offset, so that the astronaut rotates about the body's centre instead of the feet.
        var root = scene.Add($"{type} astronaut", game.markAstronautStart.LocalPosition, new(0, 180, 0));
        root.Transform.Sizing = Sizing.Toy;
        root.Transform.LocalScale = new(1.25f);
        var figure = scene.Add(Toy.RoundPerson(Crew.GetAppearance(type)), new(0, -1.6f, 0), yaw: 0, parent: root.Transform);
        figure.DisableColliders();
        figure.Add<PersonSounds>();
        figure.Require<Animator>().Controller = spacewalker;
        root.AddTouchArea(new(2.4f, 3.8f, 2));
        return root.Add<SJ_Astronaut>(astronaut =>
        {
            astronaut.anim = figure.Require<Animator>();
            astronaut.head = figure.AddHeadController<MobbiCharacterHead>();
            astronaut.face = figure.AddFaceController<MobbiHumanFace>();
            astronaut.shuttle = game.shuttle;
            astronaut.driftTo = game.markAstronautStart;
            // Held items are below the astronaut's face, and rotated towards the camera.
            astronaut.attachHold = root.AddChild("Hands", new(0, -.6f, 1.35f), new(0, 180, 0)).Transform;
            astronaut.draggable = root.Add<DraggableItem>();
            astronaut.draggable.draggingPlane = new(0, 0, playZ);
            astronaut.rocketBoots = [AddRocketBoot(root, x: -.35f), AddRocketBoot(root, x: .35f)];
            astronaut.hose = AddHose(root);
        });
    }

    static ParticleSystem AddRocketBoot(SceneObject astronaut, float x)
    {
        var boot = astronaut.AddChild("Boot", new(x, -1.7f, 0), new(90, 0, 0));
        return boot.Add<ParticleSystem>(static system =>
        {
            system.Model = ParticleArt.Puff;
            system.StartColourChoices = [new Colour(0xFFD24A), new Colour(0xFF8A2B), new Colour(0xFFF3C0)];
            system.PlaysOnStart = false;
            system.Rate = 26;
            system.Shape = EmissionShape.Cone(angle: 9, radius: .05f);
            system.Speed = (2, 3);
            system.Size = (.2f, .36f);
            system.Lifetime = (.25f, .4f);
            system.SizeOverLife = KeyframeCurve.Linear((0, 1), (1, 0));
        });
    }

    BezierHose AddHose(SceneObject astronaut)
    {
        // The hose ends beside the window, so that it does not hide the pilot.
        var anchor = game.shuttle.hull.Object.AddChild("Hose anchor", new(.62f, 1.35f, -1.35f), new(-60, 180, 0)).Transform;
        return astronaut.AddChild("Hose", new(0, -.2f, -.9f)).AddHose<BezierHose>(anchor, new(0xFF9A3D), static hose =>
        {
            hose.width = .17f;
            hose.bend = .5f;
            hose.hoseElasticity = 0;
        });
    }
}
