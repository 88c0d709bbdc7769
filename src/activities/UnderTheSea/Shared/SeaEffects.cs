namespace Mobbi.UnderTheSea;

/// <summary>Animation, movement and particle helpers for the underwater scenes.</summary>
static class SeaEffects
{
    /// <summary>Scale curve for the pop-in animation, over normalised time (0 to 1). Overshoots slightly before settling.</summary>
    public static readonly KeyframeCurve GrowCurve = new((0, .15f), (.6f, 1.14f), (1, 1));

    /// <summary>Creates a rigged model with a single joint, so that animation clips can move it as a whole.</summary>
    public static Toy CreateJointedToy(string name, Model model, AnimatorController animatorController)
    {
        var rig = new RiggedModel { UnitSize = 1 };
        rig.AddBone(Joint.Body, Joint.Root, default);
        rig.AddPart(Joint.Body, model, Palette.Milk);
        return new() { Name = name, RiggedModel = rig, Controller = animatorController, CollisionShapes = [] };
    }

    /// <summary>Returns the rotation for a dragged animal, which is seen from the side and faces in the direction of the drag.</summary>
    /// <param name="velocity">Drag velocity, which determines whether the animal faces left or right.</param>
    /// <param name="movement">Movement in this frame, which determines the pitch.</param>
    /// <param name="pitchOffset">Extra downward pitch, in degrees.</param>
    public static Quaternion GetDragRotation(Vector3 velocity, Vector3 movement, float pitchOffset = 0)
    {
        float side = velocity.X >= 0 ? 1 : -1;
        return Swimming.GetSideViewRotation(side, Swimming.GetPitch(movement) + pitchOffset);
    }

    /// <summary>Plays a copy of a particle effect once, and then destroys it.</summary>
    /// <param name="on">Parent of the copy, or null.</param>
    public static void SpawnAndPlay(this ParticleSystem particles, Vector3 position, Transform? on = null)
    {
        var copy = particles.Object.Copy(position: position, rotation: particles.Transform.Rotation, isActive: true)
            .Require<ParticleSystem>();
        copy.Transform.Parent = on;
        copy.DestroysObject = true;
        copy.Play();
    }
}
