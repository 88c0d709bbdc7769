using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Extension methods that add the hollow body of a van, a bus or a lorry's cab to a mesh.</summary>
public static class CoachBody
{
    // Height above which the front of the vehicle leans back. Below it, the front is vertical.
    const float LeanStart = 1.9f;

    /// <summary>Adds the body of a van or bus to the mesh, with open windows, a floor and a slightly sloping front.</summary>
    /// <param name="roof">Colour of the roof, or null for none.</param>
    /// <param name="wheels">X coordinates of the wheel arches.</param>
    public static void AddCoachBody(this MeshBuilder mesh, CoachDimensions coach, Colour body, Colour? roof, ReadOnlySpan<float> wheels,
        params ReadOnlySpan<(float From, float To)> windows)
    {
        mesh.Paint = body;
        var side = mesh.CreateBodyOutline(cornerRadius: .18f, UndersideHeight, archRadius: .9f, wheels,
            new(coach.Back, coach.Height), new(coach.Front - .42f, coach.Height), new(coach.Front, LeanStart));
        var holes = new Outline[windows.Length];
        for (int i = 0; i < windows.Length; i++) holes[i] = CreateWindowHole(mesh, coach, windows[i].From, windows[i].To);
        mesh.AddSidePanels(coach.Width, thickness: .2f, edgeRadius: .08f, side, holes);
        DrawFront(mesh.SetPaint(body), coach);
        DrawUnderside(mesh.SetPaint(DarkColour), coach);
        if (!coach.IsOpenBehind) DrawRearWall(mesh.SetPaint(body), coach);
        if (roof is { } roofColour) DrawRoof(mesh.SetPaint(roofColour), coach);
    }

    static Outline CreateWindowHole(MeshBuilder mesh, CoachDimensions coach, float from, float to)
    {
        Vector2 lowerFront = new(ClampToFront(to, coach.SillHeight), coach.SillHeight);
        Vector2 upperFront = new(ClampToFront(to, coach.WindowTop), coach.WindowTop);
        return mesh.RoundedOutline(radius: .2f, new(from, coach.SillHeight), lowerFront, upperFront, new(from, coach.WindowTop));

        // Keeps the front edge of a window behind the leaning front of the vehicle.
        float ClampToFront(float x, float y)
        {
            const float FrameWidth = .25f, Lean = .2f;
            return MathF.Min(x, coach.Front - FrameWidth - MathF.Max(y - LeanStart, 0) * Lean);
        }
    }

    static void DrawFront(MeshBuilder mesh, CoachDimensions coach)
    {
        const float Top = 1.95f;
        float back = coach.Front - .3f;
        float front = coach.Front + .04f;
        mesh.AddSideProfile(coach.Width - .06f, cornerRadius: .16f, edgeRadius: .1f,
            new(back, UndersideHeight), new(front, UndersideHeight), new(front, Top), new(back, Top));
    }

    static void DrawUnderside(MeshBuilder mesh, CoachDimensions coach)
    {
        mesh.AddStandingBox((coach.Back + coach.Front) / 2, UndersideHeight, 0, size: new(coach.Front - coach.Back - .2f, .2f, 1.5f),
            edgeRadius: .05f, steps: 1);
    }

    static void DrawRoof(MeshBuilder mesh, CoachDimensions coach)
    {
        float bottom = coach.Height - .12f;
        float top = coach.Height + .26f;
        mesh.AddSideProfile(coach.Width + .1f, cornerRadius: .2f, edgeRadius: .16f,
            new(coach.Back - .08f, bottom), new(coach.Front - .3f, bottom), new(coach.Front - .5f, top), new(coach.Back - .08f, top));
    }

    static void DrawRearWall(MeshBuilder mesh, CoachDimensions coach)
    {
        float halfWidth = coach.Width / 2 - .1f;
        var wall = mesh.CreateRoundedRectangle(.1f, left: -halfWidth, bottom: UndersideHeight, right: halfWidth, top: coach.Height);
        float halfWindow = halfWidth - .35f;
        var window = mesh.CreateRoundedRectangle(.2f, left: -halfWindow, bottom: coach.SillHeight, right: halfWindow, top: coach.WindowTop);
        using (mesh.PushTransform(new Vector3(coach.Back + .1f, 0, 0), yaw: 90))
            mesh.AddExtruded(wall, thickness: .18f, edgeRadius: .07f, window);
    }

    /// <summary>Adds the cab of a lorry to the mesh, with a single seat for the driver.</summary>
    public static void AddCab(this MeshBuilder mesh, float frontX, Colour body, Colour roof, Colour bumper, float width = 2.6f)
    {
        float back = frontX - CabLength;
        var dimensions = new CoachDimensions(back, frontX) { Width = width, IsOpenBehind = true };
        mesh.AddCoachBody(dimensions, body, roof, wheels: [frontX - 1.2f], windows: (back + .35f, frontX));
        mesh.Paint = body;
        mesh.AddStandingBox(back + .08f, UndersideHeight, 0, size: new(.16f, CabHeight - UndersideHeight, width - .3f),
            edgeRadius: .05f, steps: 1);
        mesh.AddControls(frontX);
        mesh.AddFrontEnd(frontX + .05f, height: 1.35f, width / 2 - .5f, bumper);
    }
}
