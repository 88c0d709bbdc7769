using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Extension methods that add the hollow body of a van, a bus or a lorry's cab to a mesh.</summary>
public static class CoachBody
{
    /// <summary>Adds the body of a van or bus to the mesh, with open windows, a floor and a slightly sloping front.</summary>
    /// <param name="roof">Colour of the roof, or null for none.</param>
    /// <param name="isOpenBehind">Whether to leave out the rear wall.</param>
    public static void AddCoachBody(this MeshBuilder mesh, float backX, float frontX, Colour body, Colour? roof, ReadOnlySpan<float> wheels,
        ReadOnlySpan<(float From, float To)> windows, float width = 2.6f, float height = CabHeight, float sill = 1.95f,
        bool isOpenBehind = false)
    {
        // Up to this height, the front of the vehicle is vertical. Above it, the front leans back.
        const float LeanStart = 1.9f;
        float windowTop = height - .38f;
        mesh.Paint = body;
        var side = mesh.CreateBodyOutline(cornerRadius: .18f, UndersideHeight, archRadius: .9f, wheels,
            new(backX, height), new(frontX - .42f, height), new(frontX, LeanStart));
        mesh.AddSidePanels(width, thickness: .2f, edgeRadius: .08f, side, CreateWindowHoles(windows));
        DrawFront();
        DrawUnderside();
        if (!isOpenBehind) DrawRearWall();
        if (roof is { } roofColour) DrawRoof(roofColour);

        Outline[] CreateWindowHoles(ReadOnlySpan<(float From, float To)> windows)
        {
            var holes = new Outline[windows.Length];
            for (int i = 0; i < windows.Length; i++)
            {
                var (from, to) = windows[i];
                Vector2 lowerFront = new(ClampToFront(to, sill), sill);
                Vector2 upperFront = new(ClampToFront(to, windowTop), windowTop);
                holes[i] = mesh.RoundedOutline(.2f, new(from, sill), lowerFront, upperFront, new(from, windowTop));
            }
            return holes;
        }

        // Keeps a window behind the frame of the windscreen.
        float ClampToFront(float x, float y)
        {
            const float FrameWidth = .25f, Lean = .2f;
            return MathF.Min(x, frontX - FrameWidth - MathF.Max(y - LeanStart, 0) * Lean);
        }

        void DrawFront() => mesh.AddSideProfile(width - .06f, cornerRadius: .16f, edgeRadius: .1f, new(frontX - .3f, UndersideHeight),
            new(frontX + .04f, UndersideHeight), new(frontX + .04f, 1.95f), new(frontX - .3f, 1.95f));

        void DrawUnderside()
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox((backX + frontX) / 2, UndersideHeight, 0, new(frontX - backX - .2f, .2f, 1.5f), edgeRadius: .05f, steps: 1);
        }

        void DrawRoof(Colour colour)
        {
            mesh.Paint = colour;
            mesh.AddSideProfile(width + .1f, cornerRadius: .2f, edgeRadius: .16f, new(backX - .08f, height - .12f),
                new(frontX - .3f, height - .12f), new(frontX - .5f, height + .26f), new(backX - .08f, height + .26f));
        }

        void DrawRearWall()
        {
            mesh.Paint = body;
            float half = width / 2 - .1f;
            var wall = mesh.CreateRoundedRectangle(.1f, -half, UndersideHeight, half, height);
            var window = mesh.CreateRoundedRectangle(.2f, -half + .35f, sill, half - .35f, windowTop);
            using (mesh.PushTransform(new Vector3(backX + .1f, 0, 0), yaw: 90))
                mesh.AddExtruded(wall, thickness: .18f, edgeRadius: .07f, window);
        }
    }

    /// <summary>Adds the cab of a lorry to the mesh, for one driver.</summary>
    public static void AddCab(this MeshBuilder mesh, float frontX, Colour body, Colour roof, Colour bumper, float width = 2.6f)
    {
        float back = frontX - CabLength;
        mesh.AddCoachBody(back, frontX, body, roof, wheels: [frontX - 1.2f], windows: [(back + .35f, frontX)], width, isOpenBehind: true);
        mesh.Paint = body;
        mesh.AddStandingBox(back + .08f, UndersideHeight, 0, new(.16f, CabHeight - UndersideHeight, width - .3f),
            edgeRadius: .05f, steps: 1);
        mesh.AddControls(frontX);
        mesh.AddFrontEnd(frontX + .05f, height: 1.35f, width / 2 - .5f, bumper);
    }
}
