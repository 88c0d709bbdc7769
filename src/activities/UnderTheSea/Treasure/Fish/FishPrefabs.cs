namespace Mobbi.UnderTheSea;

/// <summary>Extension methods that add physics-driven fish to an object.</summary>
static class FishPrefabs
{
    /// <summary>Adds a school of striped fish that patrols around a position.</summary>
    public static SchoolOfFish AddSchool(this SceneObject parent, Vector3 position, int fishCount)
    {
        var schoolObject = parent.AddChild("School", position);
        var school = schoolObject.Add<SchoolOfFish>();
        school.sqrSpacing = 4;
        school.spacingForce = 4;
        school.waterLevel = -1;
        var start = schoolObject.AddChild("Way point", new(-1.5f, 0, 0));
        var end = schoolObject.AddChild("Way point", new(2, 0, 0));
        school.wayPoints = [start.Transform, end.Transform];
        for (int i = 0; i < fishCount; i++)
        {
            var fishPosition = new Vector3(i % 3 - 1, i % 2, 2.4f + .2f * i);
            school.Fishes.Add(schoolObject.AddSwimmingFish<UnderwaterFish>(SeaCreatures.StripedFish, fishPosition, scale: 1.1f));
        }
        return school;
    }

    /// <summary>Adds a fish that moves by physics.</summary>
    public static T AddSwimmingFish<T>(this SceneObject parent, Toy toy, Vector3 position, float scale) where T : UnderwaterFish, new()
    {
        var fish = parent.AddChild(toy.Name, position).Add<T>();
        fish.body = fish.Object.AddChild("Body").Transform;
        fish.animator = fish.body.Object.AddFish(toy, scale);
        fish.Object.AddTouchArea(.8f);
        fish.Rigidbody2D = fish.Object.AddSwimmingBody(drag: 1.5f);
        return fish;
    }

    /// <summary>Adds a physics body for a swimming object: no gravity, no rotation, and movement only along the x and y axes.</summary>
    public static PhysicsBody AddSwimmingBody(this SceneObject sceneObject, float drag)
    {
        var body = sceneObject.Add<PhysicsBody>();
        body.UsesGravity = false;
        body.IsDynamic = false;
        body.FrozenAxes = Axes.MoveZ | Axes.Rotate;
        body.Mass = 1;
        body.Drag = drag;
        return body;
    }
}
