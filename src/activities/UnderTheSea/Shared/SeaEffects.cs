namespace Mobbi.UnderTheSea;

/// <summary>Animation curve, particle helper and toy factory that the underwater scenes share.</summary>
static class SeaEffects
{
    /// <summary>Scale of an object over time while it appears. It grows a little too large and then shrinks to its final size.</summary>
    public static readonly KeyCurve Grow = new((0, .15f), (.6f, 1.14f), (1, 1));

    /// <summary>Returns a toy with a single joint, so that clips can animate a model as a whole.</summary>
    public static Toy CreateJointedToy(string name, Model model, AnimatorController moves)
    {
        var rig = new RiggedModel { UnitSize = 1 };
        rig.AddBone(Joint.Body, Joint.Root, default);
        rig.Add(Joint.Body, model, Palette.Milk);
        return new() { Name = name, Puppet = rig, Controller = moves, CollisionShapes = [] };
    }

    /// <summary>Plays a copy of a particle effect once. The copy is destroyed at the end.</summary>
    public static void PlayCopy(this ParticleSystem particles, Vector3 position, Transform? on = null)
    {
        var copy = particles.Object.Copy(at: position, rotation: particles.Transform.Rotation, isActive: true).Require<ParticleSystem>();
        copy.Transform.Parent = on;
        copy.RemovesItself = true;
        copy.Play();
    }
}
