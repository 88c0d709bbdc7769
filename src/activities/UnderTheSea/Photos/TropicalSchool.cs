namespace Mobbi.UnderTheSea;

/// <summary>Creates the school of tropical fish, its waypoints, and the ring that it dances in.</summary>
static class TropicalSchool
{
    /// <summary>Y coordinate of the centre of the school's swimming area.</summary>
    const float Height = -3.4f;

    /// <summary>Adds the school of tropical fish. Its fish are not spawned until the school visits the diver.</summary>
    public static TropicalFishSchoolCameo AddTo(SubScene scene)
    {
        var school = scene.Add<TropicalFishSchoolCameo>(new(0, Height, 0));
        school.aSource = school.Add<SoundSource>();
        school.avoidFloorLevel = scene.AddMarker("Safe water", new(0, Height, 0));
        school.posiitons = [.. Angle.Directions(8).Select(AddSwimmingPlace)];
        school.fishCirclePoints = AddDanceRing(scene);
        school.tropicalFishGo = CreateFishTemplate(scene);
        return school;

        Transform AddSwimmingPlace(Vector2 direction, int i) =>
            scene.AddMarker("Swimming position", new(direction.X * 4.4f, direction.Y * 1.6f + Height, i % 3 - .5f));
    }

    /// <summary>Adds the fish's places for the ring dance.</summary>
    static Transform AddDanceRing(SubScene scene)
    {
        const float Radius = 1.9f;
        var ring = scene.Add("Ring", new(0, Height, 0), new(0, 90, 0));
        foreach (var direction in Angle.Directions(6))
        {
            var point = ring.AddChild("Ring point", new(0, direction.Y * Radius, direction.X * Radius)).Transform;
            point.LocalRotation = Angle.LookRotation(new(0, direction.X, -direction.Y), new(0, -direction.Y, -direction.X));
        }
        return ring.Transform;
    }

    static SceneObject CreateFishTemplate(SubScene scene)
    {
        var template = scene.MakeTemplate("Tropical fish");
        template.AddTouchArea(.95f);
        var fish = template.Add<TropicalFishCameo>();
        fish.animator = template.AddFish(SeaCreatures.StripedFish, scale: 1.6f);
        fish.surfaceLevel = 0;
        fish.maxZpos = 3;
        return template;
    }
}
