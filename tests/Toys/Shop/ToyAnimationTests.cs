namespace Toybox.Toys.Tests.Shop;

public sealed class ToyAnimationTests
{
    // Models of identical parts, whose looping animation moves each part to the start position of the next one.
    static readonly string[] shiftingByOnePart = ["Waterfall", "ConveyorBelt"];

    public static TheoryData<string> LoopingToys => [.. ToyFactories.Names.Except(shiftingByOnePart)];

    [Theory]
    [MemberData(nameof(LoopingToys))]
    public void Looping_animation_ends_with_its_first_pose(string factory)
    {
        var toy = ToyFactories.Create(factory);
        if (toy.RiggedModel is not { } model) return;
        var clips = toy.Controller?.Layers[0].States.Select(static state => state.Clip) ?? [];
        if (toy.Controller is null && toy.IdleClip is { } idleClip) clips = [idleClip];
        foreach (var loop in clips.Where(static clip => clip.Loops))
        {
            Pose first = new();
            Pose last = new();
            loop.Apply(first, 0);
            loop.Apply(last, loop.Length - .0005f);
            foreach (var bone in model.Bones)
            {
                Assert.InRange(MathF.Abs(Quaternion.Dot(first.GetRotation(bone.Joint), last.GetRotation(bone.Joint))), .9998f, 1.001f);
                Assert.InRange(Vector3.Distance(first.GetOffset(bone.Joint), last.GetOffset(bone.Joint)), 0, .02f);
            }
        }
    }

    [Fact]
    public void Machines_move_their_parts_when_they_work_or_open()
    {
        World.Start();
        (Toy Toy, string Parameter, Joint Joint)[] cases =
        [
            (Toy.FireEngine(), "IsWorking", Joint.Boom),
            (Toy.Digger(), "IsWorking", Joint.Scoop),
            (Toy.Dumper(), "IsOpen", Joint.Lid),
            (Toy.Ambulance(), "IsOpen", Joint.DoorLeft),
        ];
        foreach (var (toy, parameter, joint) in cases)
        {
            var machine = new SceneObject(toy.Name);
            toy.Build(machine);
            World.Simulate(.5f);
            var part = machine.Get<RiggedModelRenderer>()![joint]!;
            var initialRotation = part.LocalRotation;
            machine.Get<Animator>()!.SetBool(parameter, true);
            World.Simulate(2.5f);
            float cosine = MathF.Abs(Quaternion.Dot(initialRotation, part.LocalRotation));
            Assert.True(cosine < .99f, $"The joint {joint} of {machine.Name} has not moved.");
        }
    }
}
