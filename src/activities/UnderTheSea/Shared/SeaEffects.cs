using static Toybox.AnimatorState;

namespace Mobbi.UnderTheSea;

/// <summary>Bubbles in all their forms.</summary>
static class SeaEffects
{
    /// <summary>How things grow when they appear: a little too far, and back.</summary>
    public static readonly KeyCurve Grow = new((0, .15f), (.6f, 1.14f), (1, 1));

    /// <summary>A ring of drops that flies apart at "Burst".</summary>
    public static readonly Toy Pop = Jointed("Pop", Model.Of(static b =>
    {
        b.Paint = Palette.Sky.Mix(Palette.Milk, .7f).Bright();
        foreach (var way in Angle.Around(8)) b.Tube(.035f, 5, new(way * .42f, 0), new(way * .6f, 0));
    }), new AnimatorController("Pop").With(new AnimatorLayer("Whole",
        On("Burst", Clip.Once("Burst", .18f, static (pose, t) => Resize(pose, .5f + 4 * t))) with { Blend = 0 },
        Else(Clip.Loop("Gone", 1, static (pose, _) => Resize(pose, .001f))) with { Blend = 0 })));

    /// <summary>A toy of one piece that clips can move by its body.</summary>
    public static Toy Jointed(string name, Model model, AnimatorController moves)
    {
        var puppet = new Puppet { Measure = 1 };
        puppet.Bone(Joint.Body, Joint.Root, default);
        puppet.Add(Joint.Body, model, Palette.Milk);
        return new() { Name = name, Puppet = puppet, Moves = moves, Solids = [] };
    }

    /// <summary>Plays a copy of a spray once, which then removes itself.</summary>
    public static void PlayCopy(this ParticleSystem spray, Vector3 at, Transform? on = null)
    {
        var copy = spray.Object.Copy(at: at, turned: spray.Transform.Rotation, isActive: true).The<ParticleSystem>();
        copy.Transform.Parent = on;
        copy.RemovesItself = true;
        copy.Play();
    }

    static void Resize(Pose pose, float size) => pose.Size(Joint.Body, size, size, size);
}
