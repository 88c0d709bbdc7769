using static Toybox.AnimatorState;

namespace Toybox.Toys.Presents;

/// <summary>Creates soap bubble emitters, and the effect of a bursting bubble.</summary>
public static class SoapBubblePrefabs
{
    static readonly Clip bursting = Clip.Once("Burst", seconds: .18f, static (pose, t) => Resize(pose, .5f + 4 * t));
    static readonly Clip gone = Clip.Loop("Gone", seconds: 1, static (pose, _) => Resize(pose, size: .001f));

    static readonly AnimatorLayer burstLayer = new("Whole",
        WhenTriggered("Burst", bursting) with { BlendSeconds = 0 },
        Else(gone) with { BlendSeconds = 0 });

    /// <summary>3D model of a bursting soap bubble: a ring of drops that fly apart on the animator trigger "Burst".</summary>
    public static readonly Toy Burst = new()
    {
        Name = "Pop",
        RiggedModel = CreateRing(),
        CollisionShapes = [],
        Controller = new AnimatorController("Pop").With(burstLayer),
    };

    /// <summary>
    /// Adds a soap bubble emitter with the given nozzles. To make the bubbles collide with other objects, add a physics body to its
    /// <see cref="BubbleSquirter.bubblePrefab"/>.
    /// </summary>
    /// <param name="width">Diameter of the largest bubbles, in the local units of their parent.</param>
    public static BubbleSquirter AddBubbleSquirter<T>(this SceneObject sceneObject, float width, params Transform[] nozzles)
        where T : SoapBubble, new()
    {
        var template = sceneObject.Scene.Add("Bubble");
        template.IsActive = false;
        template.Add<T>().spriteRenderer = template.AddChild("Skin").AddRenderer(ParticleArt.Bubble, new(width));
        template.AddTouchArea(width * .56f);
        var burst = sceneObject.Scene.Add("Bubble burst");
        Burst.Build(burst);
        return sceneObject.Add<BubbleSquirter>(squirter =>
        {
            squirter.bubblePrefab = template;
            squirter.nozzles = nozzles;
            squirter.burstAnimator = burst.Require<Animator>();
        });
    }

    static RiggedModel CreateRing()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Sky.Mix(Palette.Milk, .7f).Unlit();
            foreach (var direction in Angle.Directions(8))
                mesh.AddTube(radius: .035f, segments: 5, new(direction * .42f, 0), new(direction * .6f, 0));
        }), Palette.Milk);
        return model;
    }

    static void Resize(Pose pose, float size) => pose.Scale(Joint.Body, size, size, size);
}
