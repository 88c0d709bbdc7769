namespace Toybox.Toys.Playthings;

/// <summary>3D models of bats, sticks and clubs for hitting a ball or puck.</summary>
static class BatsAndClubs
{
    static readonly Paint wood = Materials.Pine.WithGloss(.45f);

    /// <summary>Draws a baseball bat standing on its grip.</summary>
    public static void DrawBaseballBat(MeshBuilder mesh, Colour gripColour)
    {
        const float KnobHeight = .1f;
        var bat = mesh.CreateSmoothProfile(
            new(0, 0), new(.09f, .01f), new(.09f, .05f), new(.05f, KnobHeight), new(.055f, .5f), new(.13f, 1.1f), new(.15f, 1.45f),
            new(.1f, 1.62f), new(0, 1.65f));
        Vector2[] grip = [new(.04f, 0), new(.065f, 0), new(.068f, .4f), new(.04f, .4f)];
        mesh.SetPaint(wood).AddRevolved(segments: 18, bat);
        mesh.SetPaint(gripColour).AddRevolved(new(0, KnobHeight, 0), segments: 16, edgeRadius: .02f, grip);
    }

    /// <summary>Draws a hockey stick beside a puck.</summary>
    public static void DrawHockeyStickWithPuck(MeshBuilder mesh, Colour gripColour)
    {
        DrawHockeyStick(mesh, gripColour);
        mesh.DrawAt(new(-.8f, 0, -.15f), DrawPuck);
    }

    /// <summary>Draws a golf club beside a ball on a tee.</summary>
    public static void DrawGolfClubWithBall(MeshBuilder mesh, Colour gripColour)
    {
        DrawGolfClub(mesh, gripColour);
        mesh.DrawAt(new(-.52f, 0, -.1f), DrawBallOnTee);
    }

    static void DrawHockeyStick(MeshBuilder mesh, Colour gripColour)
    {
        const float BladeY = .1f;
        Vector3[] shaftAndBlade = [new(.3f, 2.1f, 0), new(0, .35f, 0), new(-.08f, BladeY, 0), new(-.45f, BladeY, 0)];
        Vector3[] grip = [new(.3f, 2.12f, 0), new(.22f, 1.65f, 0)];
        mesh.SetPaint(wood).AddTube(radius: .06f, segments: 9, shaftAndBlade);
        mesh.SetPaint(gripColour).AddTube(radius: .07f, segments: 9, grip);
        // Tape around the blade of the hockey stick.
        mesh.AddBox(-.3f, BladeY + .01f, 0, size: new(.42f, .2f, .1f), edgeRadius: .04f);
    }

    static void DrawPuck(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Night).AddCylinder(radius: .16f, height: .1f, edgeRadius: .03f, segments: 22);

    static void DrawGolfClub(MeshBuilder mesh, Colour gripColour)
    {
        Vector3[] shaft = [new(.25f, 2, 0), new(0, .16f, 0)];
        Vector3[] grip = [new(.26f, 2.02f, 0), new(.2f, 1.6f, 0)];
        Vector3 headSize = new(.22f, .11f, .13f);
        mesh.SetPaint(Materials.Steel).AddTube(radius: .035f, segments: 7, shaft);
        mesh.SetPaint(gripColour).AddTube(radius: .055f, segments: 8, grip);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.1f, .11f, 0), headSize, detail: 5);
    }

    static void DrawBallOnTee(MeshBuilder mesh)
    {
        Vector2[] tee = [new(0, 0), new(.02f, 0), new(.06f, .07f), new(0, .07f)];
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .16f, 0), radius: .1f, detail: 4);
        mesh.SetPaint(Palette.Carrot).AddRevolved(segments: 10, edgeRadius: .01f, tee);
    }
}
