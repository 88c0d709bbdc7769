namespace Mobbi.UnderTheSea;

/// <summary>Bubbles in all their forms.</summary>
static class SeaEffects
{
    /// <summary>How things grow when they appear: a little too far, and back.</summary>
    public static readonly KeyCurve Grow = new((0, .15f), (.6f, 1.14f), (1, 1));

    /// <summary>A toy of one piece that clips can move by its body.</summary>
    public static Toy CreateJointedToy(string name, Model model, AnimatorController moves)
    {
        var rig = new RiggedModel { UnitSize = 1 };
        rig.AddBone(Joint.Body, Joint.Root, default);
        rig.Add(Joint.Body, model, Palette.Milk);
        return new() { Name = name, Puppet = rig, Controller = moves, CollisionShapes = [] };
    }

    /// <summary>Plays a copy of a spray once, which then removes itself.</summary>
    public static void PlayCopy(this ParticleSystem particles, Vector3 position, Transform? on = null)
    {
        var copy = particles.Object.Copy(at: position, rotation: particles.Transform.Rotation, isActive: true).Require<ParticleSystem>();
        copy.Transform.Parent = on;
        copy.RemovesItself = true;
        copy.Play();
    }
}
