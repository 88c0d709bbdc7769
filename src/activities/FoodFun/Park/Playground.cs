namespace Mobbi.FoodFun;

/// <summary>Creates the slide and the swing in the park.</summary>
static class Playground
{
    /// <summary>Adds the slide, with a snap peg on each step.</summary>
    public static ParkSlide AddSlide(ParkScene scene, Vector3 position)
    {
        scene.Add(PlaygroundModels.Slide, position).AddTapResponse(sound: "sfx_wood_knock", movement: "Pulse");
        var slide = scene.Add<ParkSlide>(position, name: "Slide steps");
        slide.occupyPegs = [.. Enumerable.Range(0, PlaygroundModels.StepCount).Select(AddStepPeg)];
        slide.topOfChute = slide.occupyPegs[PlaygroundModels.TopStep];
        slide.initialOccupyPegs = [slide.occupyPegs[0], slide.topOfChute];
        slide.slidePoints = [.. PlaygroundModels.Chute.Skip(1).Zip(PlaygroundModels.Chute, AddSlidePoint)];
        slide.bouncePegs = [.. Enumerable.Range(0, 8).Select(AddBouncePeg)];
        return slide;

        BaseSnapPeg AddStepPeg(int step)
        {
            Vector3 offset = new(PlaygroundModels.GetStepX(step), (step + 1) * PlaygroundModels.StepRise, 0);
            return scene.AddPeg(position + scene.ToyScale * offset, yaw: 135, isSeat: step == PlaygroundModels.TopStep);
        }

        // Adds a point on the slide's chute, which is tilted by the slope from the previous point.
        Transform AddSlidePoint(Vector2 point, Vector2 previous)
        {
            float slope = float.RadiansToDegrees(MathF.Atan2(previous.Y - point.Y, point.X - previous.X));
            return scene.Add("Chute", position + new Vector3(point * scene.ToyScale, 0), new(slope * .6f, 100, 0)).Transform;
        }

        // Adds a peg in front of the slide, on which a kid lands. The pegs form two rows of four, slightly staggered.
        BaseSnapPeg AddBouncePeg(int i)
        {
            const int PegsPerRow = 4;
            int column = i % PegsPerRow;
            int row = i / PegsPerRow;
            float stagger = column % 2 == 0 ? 0 : .15f;
            Vector3 offset = new(1.7f - column * .6f - row * .3f, 0, -1.3f - row * .8f - stagger);
            return scene.AddPeg(position + offset, yaw: 200);
        }
    }

    /// <summary>Adds the swing, with a single seat.</summary>
    public static ParkSwing AddSwing(ParkScene scene, Vector3 position)
    {
        var swing = scene.Add(PlaygroundModels.SwingFrame, position, yaw: 150).Add<ParkSwing>();
        var seat = swing.Object.AddChild("Seat", new(0, PlaygroundModels.SwingBarHeight, 0));
        seat.AddRenderer(PlaygroundModels.SwingSeat);
        swing.seat = seat.Transform;
        var peg = seat.AddChild("Peg", new(0, -PlaygroundModels.SwingRopeLength, 0)).Add<SwingSnapPeg>();
        peg.IsSitPegForHuman = true;
        swing.occupyPegs = [peg];
        return swing;
    }
}
