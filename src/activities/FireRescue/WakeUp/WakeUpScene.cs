using Mobbi.Paths;
using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>A fire station at night, cut open.</summary>
sealed class WakeUpScene : SubScene
{
    const float Size = .55f;

    static readonly Vector3 slideMiddle = new(4.5f, 0, 1.9f);

    public override float ToySize => Size;

    protected override void Build()
    {
        Data.cameraRef!.LocalPosition = new(0, 5.2f, -13);
        Data.gyroPivotRef!.LocalPosition = new(0, 3.55f, 5);
        Stage.Mood = Moods.Night.Mix(Moods.RoomByLamp, .5f) with { Stars = 1 };
        AddHouse();
        AddSlide();
        AddTruck();
        AddFolk();
    }

    SceneObject Part(string name, Model model, Vector3 at = default, float yaw = 0)
    {
        var part = Add(name, at, new(0, yaw, 0));
        part.With<ModelRenderer>().Model = model;
        return part;
    }

    void AddHouse()
    {
        float middle = (LeftWall + RightWall) / 2, wide = (RightWall - LeftWall) / Size;
        Add(new Flooring(Pattern.Slabs(new(0x4A58A8))) { Front = -16, Back = 30 });
        Add(new Flooring(Pattern.Checks(new(0x8E9CD8), new(0x7C8ACC))) { Wide = wide + 2, Front = 0, Back = Wall / Size, IsSolid = false }, new(middle, .03f, 0));
        Add(new Walling(Pattern.Bricks(new(0x46519C))) { Wide = wide, High = (UpperFloor - .2f) / Size }, new(middle, 0, Wall));
        Add(new Walling(Pattern.Stripes(new(0xFFD98C), new(0xFFE2A6))) { Wide = wide, High = (Top - UpperFloor) / Size, Windows = [new(-2, 4, 3.6f, 2)] },
            new(middle, UpperFloor, Wall));
        Part("Shell", Shell);
        Add(Skyline.Town() with { Wide = 100 }, new(0, -1, 20));
        Add(Toy.Moon(), new(8.8f, 7.4f, 14));

        var hinge = Add("Door hinge", Vector3.Lerp(DoorWall, new(LeftWall, 0, Wall), .34f) with { Y = DoorHigh }, new(0, 100.6f, 0));
        var leaf = hinge.Child("Door");
        leaf.With<ModelRenderer>().Model = Door;
    }

    void AddSlide()
    {
        var path = Add<WayPath>(name: "Slide");
        path.points = Spiral(slideMiddle, 1, 4, .35f, quarters: 6);
        path.modes = [.. Enumerable.Repeat(WayPath.PathControlPointMode.Free, path.points.Length / 3 + 1)];
        Part("Chute", Slide([.. Enumerable.Range(0, 61).Select(i => path.GetPoint(i / 60f))]));
    }

    /// <summary>Down in quarters of a circle, from the back of the column, and out to the left at its front.</summary>
    static Vector3[] Spiral(Vector3 middle, float radius, float high, float low, int quarters)
    {
        const float Bow = .5523f;
        var points = new List<Vector3>();
        float drop = (high - low) / quarters;
        for (int i = 0; i < quarters; i++)
        {
            Vector2 from = Angle.Way(90 - 90 * i), to = Angle.Way(-90 * i);
            if (i == 0) points.Add(At(from, high));
            points.Add(At(from + to * Bow, high - drop * (i + .33f)));
            points.Add(At(to + from * Bow, high - drop * (i + .67f)));
            points.Add(At(to, high - drop * (i + 1)));
        }
        var end = points[^1];
        return [.. points, end.Add(x: -.4f), end.Add(x: -.7f), end.Add(x: -1)];

        Vector3 At(Vector2 way, float y) => middle + new Vector3(way.X * radius, y, way.Y * radius);
    }

    void AddTruck()
    {
        var truck = Add(FireEngineModel.Toy, new(.5f, 0, 4.2f), yaw: -90);
    }

    void AddFolk()
    {
        Add(Toy.Person(Folk.Dorvan), new(-3, 4, 6), yaw: 180);
        Add(Toy.Person(Folk.Pibbet), new(-1, 4, 6), yaw: 180);
        Add(Toy.Person(Folk.Flarro), new(1.2f, 4, 7), yaw: 180);
        Add(Toy.Person(Folk.PizzaBaker), new(-2, 0, 1), yaw: 180);
    }
}
