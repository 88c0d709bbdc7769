using System.Reflection;

namespace Toybox.Toys.Tests.Shop;

/// <summary>Tests of all toys that can be created without arguments.</summary>
public class ShelfTests
{
    // Toys that hang, float or rise out of water, and therefore need not stand on the ground.
    static readonly string[] airborne = 
    [
        "Sun", "Moon", "Star", "Liana", "Water", "Island", "CeilingLamp", "Curtains", "HungTowel", "Mirror", "Picture", "WallClock",
            "RobotArm", "DiscoBall", "PaperLantern",
        "Bauble", "Stocking", "Bunting", "PaperChain", "FairyLights",
    ];

    public static TheoryData<string> FactoryNames => [.. Factories.Keys.Order()];

    static readonly Dictionary<string, MethodInfo> Factories = typeof(Toy).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(call => call.ReturnType == typeof(Toy) && call.GetParameters().All(given => given.IsOptional || given.ParameterType.IsArray))
        .ToDictionary(call => call.Name);

    static Toy CreateToy(string call) => (Toy)Factories[call].Invoke(null, [.. Factories[call].GetParameters()
        .Select(given => given.ParameterType.IsArray ? Array.CreateInstance(given.ParameterType.GetElementType()!, 0) : Type.Missing)])!;

    static Bounds BoundsOf(Toy toy) => toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Near].Bounds;

    [Theory, MemberData(nameof(FactoryNames))]
    public void A_toy_is_built_once_and_light_from_afar(string call)
    {
        var toy = CreateToy(call);
        Assert.Same(toy, CreateToy(call));
        int Triangles(DetailLevel level) => (toy.RiggedModel?.CountTriangles(level) ?? 0) + (toy.Model?[level].TriangleCount ?? 0);
        Assert.InRange(Triangles(DetailLevel.Near), 10, 25_000);
        Assert.InRange(Triangles(DetailLevel.Middle), 10, 1500);
        Assert.InRange(Triangles(DetailLevel.Far), 8, 400);
    }

    [Theory, MemberData(nameof(FactoryNames))]
    public void A_toy_stands_on_the_ground(string call)
    {
        if (airborne.Contains(call)) return;
        var bounds = BoundsOf(CreateToy(call));
        // Roots, keels and waves may reach below the ground, but no toy may float above it.
        Assert.InRange(bounds.Min.Y, -1.1f, .15f);
        Assert.True(bounds.Max.Y > -.001f);
    }

    [Theory, MemberData(nameof(FactoryNames))]
    public void Its_spots_lie_on_it_and_have_names_of_their_own(string call)
    {
        var toy = CreateToy(call);
        World.Start();
        var sceneObject = new SceneObject(toy.Name);
        toy.Build(sceneObject);
        var bounds = BoundsOf(toy);
        var slack = new Vector3(.6f, .9f, .6f);
        foreach (var mark in sceneObject.GetAllInChildren<SocketMarker>())
        {
            var position = mark.Transform.Position;
            Assert.True(Vector3.Clamp(position, bounds.Min - slack, bounds.Max + slack) == position,
                $"{mark.Name} is at {position}, the toy fills {bounds}.");
        }
        Assert.Equal(toy.Sockets.Count,
            toy.Sockets.Select(spot => spot.Kind == SocketKind.Peg ? spot.Position.ToString() : spot.Name).Distinct().Count());
        if (toy.CollisionShapes is not { Count: 0 }
            && toy.Role != RenderRole.Backdrop) Assert.NotEmpty(sceneObject.GetAllInChildren<Collider>());
    }

    [Theory, MemberData(nameof(FactoryNames))]
    public void What_it_does_again_and_again_ends_where_it_began(string call)
    {
        // These toys consist of many identical parts. At the end of the loop, each part is where the next one began.
        if (CreateToy(call) is not { RiggedModel: { } model } toy || call is "Waterfall" or "ConveyorBelt") return;
        IEnumerable<Clip> clips = toy.Controller?.Layers[0].States.Select(state => state.Clip) ?? (toy.IdleClip is { } clip ? [clip] : []);
        foreach (var loop in clips.Where(clip => clip.Loops))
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
    public void Machines_work_and_open_when_they_are_asked_to()
    {
        World.Start();
        var crew = new[] { (Toy.FireEngine(), "IsWorking", Joint.Boom), (Toy.Digger(), "IsWorking", Joint.Scoop),
            (Toy.Dumper(), "IsOpen", Joint.Lid), (Toy.Ambulance(), "IsOpen", Joint.DoorLeft) }
            .Select(job => (Thing: new SceneObject(job.Item1.Name), job)).ToList();
        foreach (var (sceneObject, (toy, _, _)) in crew) toy.Build(sceneObject);
        World.Simulate(.5f);
        foreach (var (sceneObject, (_, order, joint)) in crew)
        {
            var before = sceneObject.Get<RiggedModelRenderer>()![joint]!.LocalRotation;
            sceneObject.Get<Animator>()!.SetBool(order, true);
            World.Simulate(2.5f);
            float angle = MathF.Abs(Quaternion.Dot(before, sceneObject.Get<RiggedModelRenderer>()![joint]!.LocalRotation));
            Assert.True(angle < .99f, $"The {sceneObject.Name}'s {joint} has not moved.");
        }
    }
}
