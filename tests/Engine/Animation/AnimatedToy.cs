namespace Toybox.Engine.Tests;

static class AnimatedToy
{
    /// <summary>Starts the world with a toy that has four joints and plays the clips of <see cref="ToyAnimations"/>.</summary>
    public static Animator Create()
    {
        World.Start();
        Scenes.Open(new EmptyScene());
        var toy = new SceneObject(name: "Toy");
        toy.Add<RiggedModelRenderer>().CreateJoints(CreateRig());
        var animator = toy.Add<Animator>(static animator => animator.Controller = ToyAnimations.controller);
        World.Step();
        return animator;
    }

    static RiggedModel CreateRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.ArmRight, Joint.Body, default);
        model.AddBone(Joint.ArmLeft, Joint.Body, default);
        model.AddBone(Joint.EyeRight, Joint.Body, default);
        return model;
    }
}
