using static Mobbi.PlayHouse.PlayroomModels;

namespace Mobbi.PlayHouse;

/// <summary>Slide with two stools as steps, and the points where kids climb up, slide down and land when bumped off the end.</summary>
sealed class SlidePrefab(HouseRoom scene, PlayroomController room)
{
    const float Downhill = 240;

    /// <summary>Adds the slide to the playroom.</summary>
    public void Build()
    {
        AddChute();
        foreach (var (i, step) in Steps.Index()) AddStool(Stools[i], step);
        var topPeg = scene.AddSnapPeg<BaseSnapPeg>("Top of the slide", SlidePath[0], yaw: 225);
        room.slideStepPegs =
            [.. Steps.Select(step => scene.AddSnapPeg<BaseSnapPeg>("Step", step, yaw: 215, isSeat: false)), topPeg];
        room.slidePoints = [.. SlidePath.Select(point => scene.AddMarker("Slide point", point, Downhill))];
        room.slideCheckMarkers = [.. room.slidePoints[..^2].Select(static point => point.Add<SnapMarker>())];
        room.slideCheckMarkers[0].SnapPeg = topPeg;
        room.slideEndSnapPeg = scene.AddSnapPeg<BaseSnapPeg>("Foot of the slide", SlidePath[^1], yaw: 220);
        room.bottomStepsPoint = scene.AddMarker("Slide steps position", new(3.45f, 0, -2.3f));
        room.boopPoints =
        [
            scene.AddMarker("Landing position", new(-.55f, 0, -3), yaw: 160).Add<PlayroomBoopPoint>(),
            scene.AddMarker("Landing position", new(1.55f, 0, -2.75f), yaw: 200).Add<PlayroomBoopPoint>(),
        ];
    }

    void AddChute()
    {
        var upper = SlidePath[1];
        var lower = SlidePath[^2];
        var slide = scene.Add("Slide", SlidePath[2] with { Y = 0 });
        slide.AddChild("Look", -slide.Transform.Position).WithModel(Slide);
        // The collider is lower than the kids who sit on the slide, so that touches reach the kids first.
        var chute = slide.AddChild("Chute", (upper + lower) / 2 - slide.Transform.Position);
        chute.Transform.Rotation = Angle.LookRotation(lower - upper);
        chute.AddTouchArea(new(1.1f, .1f, Vector3.Distance(upper, lower)), new(0, -.12f, 0));
        slide.WithRattle("slide");
    }

    /// <summary>Adds a stool as a slide step.</summary>
    /// <param name="top">Centre of the top of the stool.</param>
    void AddStool(Model model, Vector3 top)
    {
        var stool = scene.AddFurniture("Stool", model, top with { Y = 0 });
        stool.AddTouchArea(new(.95f, top.Y, .95f), new(0, top.Y / 2, 0));
        stool.WithRattle("drum");
    }
}
