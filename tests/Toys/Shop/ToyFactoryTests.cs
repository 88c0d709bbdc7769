using System.Reflection;

namespace Toybox.Toys.Tests.Shop;

/// <summary>
/// Tests of all models that can be created without arguments. Each test case is the name of a factory method of <see cref="Toy"/>.
/// </summary>
public class ToyFactoryTests
{
    // Models that do not stand on the ground, because they hang, float in the air or rise from water.
    static readonly string[] airborne =
    [
        "Sun", "Moon", "Star", "Liana", "Water", "Island", "CeilingLamp", "Curtains", "HungTowel", "Mirror", "Picture", "WallClock",
        "RobotArm", "DiscoBall", "PaperLantern", "Bauble", "Stocking", "Bunting", "PaperChain", "FairyLights",
    ];

    // Models that consist of identical parts, each of which ends a loop at the first position of the next.
    static readonly string[] shiftingByOnePart = ["Waterfall", "ConveyorBelt"];

    static readonly Dictionary<string, MethodInfo> factories = typeof(Toy).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(static method => method.ReturnType == typeof(Toy) && CanBeCalledWithoutArguments(method))
        .ToDictionary(static method => method.Name);

    public static TheoryData<string> FactoryNames => [.. factories.Keys.Order()];

    public static TheoryData<string> StandingToys => [.. factories.Keys.Except(airborne).Order()];

    public static TheoryData<string> LoopingToys => [.. factories.Keys.Except(shiftingByOnePart).Order()];


    static bool CanBeCalledWithoutArguments(MethodInfo method) =>
        method.GetParameters().All(static parameter => parameter.IsOptional || parameter.ParameterType.IsArray);

    static Toy CreateToy(string factory)
    {
        var method = factories[factory];
        return (Toy)method.Invoke(null, [.. method.GetParameters().Select(DefaultOf)])!;

        static object DefaultOf(ParameterInfo parameter) =>
            parameter.ParameterType.IsArray ? Array.CreateInstance(parameter.ParameterType.GetElementType()!, 0) : Type.Missing;
    }

    static Bounds BoundsOf(Toy toy) => toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Near].Bounds;

    [Theory]
    [MemberData(nameof(FactoryNames))]
    public void Toy_is_cached_and_has_few_triangles_in_the_distance(string factory)
    {
        var toy = CreateToy(factory);
        Assert.Same(toy, CreateToy(factory));
        int Triangles(DetailLevel level) => (toy.RiggedModel?.CountTriangles(level) ?? 0) + (toy.Model?[level].TriangleCount ?? 0);
        Assert.InRange(Triangles(DetailLevel.Near), 10, 25_000);
        Assert.InRange(Triangles(DetailLevel.Middle), 10, 1500);
        Assert.InRange(Triangles(DetailLevel.Far), 8, 400);
    }

    [Theory]
    [MemberData(nameof(StandingToys))]
    public void Toy_stands_on_the_ground(string factory)
    {
        var bounds = BoundsOf(CreateToy(factory));
        // The roots or keel of a model may be below the ground.
        Assert.InRange(bounds.Min.Y, -1.1f, .15f);
        Assert.True(bounds.Max.Y > -.001f);
    }

    [Theory]
    [MemberData(nameof(FactoryNames))]
    public void Sockets_are_on_the_toy_and_have_different_names(string factory)
    {
        var toy = CreateToy(factory);
        World.Start();
        var sceneObject = new SceneObject(toy.Name);
        toy.Build(sceneObject);
        var bounds = BoundsOf(toy);
        var tolerance = new Vector3(.6f, .9f, .6f);
        foreach (var marker in sceneObject.GetAllInChildren<SocketMarker>())
        {
            var position = marker.Transform.Position;
            bool isOnToy = Vector3.Clamp(position, bounds.Min - tolerance, bounds.Max + tolerance) == position;
            Assert.True(isOnToy, $"{marker.Name} is at {position}, but the bounds of the toy are {bounds}.");
        }
        // Pegs share a name, but not their position.
        var keys = toy.Sockets.Select(static socket => socket.Kind == SocketKind.Peg ? socket.Position.ToString() : socket.Name);
        Assert.Equal(toy.Sockets.Count, keys.Distinct().Count());
        bool needsCollider = toy.CollisionShapes is not { Count: 0 } && toy.Role != RenderRole.Backdrop;
        if (needsCollider) Assert.NotEmpty(sceneObject.GetAllInChildren<Collider>());
    }

    [Theory]
    [MemberData(nameof(LoopingToys))]
    public void Looping_animation_ends_with_its_first_pose(string factory)
    {
        var toy = CreateToy(factory);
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
