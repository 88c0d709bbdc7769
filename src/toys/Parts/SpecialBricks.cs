using static Toybox.Toys.Parts.Bricks;

namespace Toybox.Toys.Parts;

/// <summary>Draws bricks with special shapes or functions. Like all bricks, they fill whole cells of the grid.</summary>
static class SpecialBricks
{
    const float SinglePegWidth = Grid.PegSpacing - Grid.Gap;
    const float Height = Grid.BrickHeight - Grid.Gap;

    // Height of the vertical edge below a sloping roof.
    const float EavesHeight = .24f;
    const float DoorHeight = 8 * Grid.LayerHeight;

    /// <summary>Distance from the centre of a door brick to the door's hinge.</summary>
    public const float DoorHingeDistance = .95f;

    public static void DrawRoof(MeshBuilder mesh, int width)
    {
        const float HalfRidgeWidth = .12f;
        var gable = mesh.RoundedOutline(Grid.EdgeRadius, new(-HalfDepth, 0), new(HalfDepth, 0), new(HalfDepth, EavesHeight),
            new(HalfRidgeWidth, Height), new(-HalfRidgeWidth, Height), new(-HalfDepth, EavesHeight));
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddExtruded(gable, GetLength(width), Grid.EdgeRadius);
    }

    public static void DrawBow(MeshBuilder mesh, int width)
    {
        const float RimWidth = .14f;
        float archRadius = 2 * HalfDepth - RimWidth;
        float archHeight = Height - EavesHeight;
        Vector2 archStart = new(HalfDepth - RimWidth, EavesHeight);
        var arch = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(10, min: 5))
            .Select(direction => archStart + new Vector2(-archRadius * (1 - direction.X), archHeight * direction.Y));
        Vector2[] side = [new(-HalfDepth, 0), new(HalfDepth, 0), .. arch];
        // Rotate the mesh, so that the brick slopes down towards the camera.
        using (mesh.PushTransform(Vector3.Zero, yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.08f, side), GetLength(width), Grid.EdgeRadius);
    }

    public static void DrawDome(MeshBuilder mesh, int width)
    {
        const float RimHeight = .16f;
        float radius = GetLength(width) / 2;
        var dome = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(9, min: 4))
            .Select(direction => new Vector2(radius * MathF.Max(direction.X, 0), RimHeight + (Height - RimHeight) * direction.Y));
        mesh.AddRevolved(12 + 8 * width, Outline.SmoothOpen([new(0, 0), new(radius - .05f, 0), new(radius, .05f), .. dome]));
    }

    public static void DrawPillar(MeshBuilder mesh, int bricks)
    {
        const float PlateHeight = .3f;
        float top = bricks * Grid.BrickHeight - Grid.Gap;
        foreach (float y in stackalloc[] { 0, top - PlateHeight })
            mesh.AddStandingBox(0, y, 0, new(SinglePegWidth, PlateHeight, SinglePegWidth), edgeRadius: .09f);
        mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(.3f, .25f), new(.27f, .4f), new(.25f, top / 2), new(.27f, top - .4f),
            new(.3f, top - .25f));
        mesh.AddPegs(width: 1, depth: 1, bricks * Grid.BrickHeight);
    }

    public static void DrawStairs(MeshBuilder mesh, int width)
    {
        const float StepDepth = Grid.PegSpacing;
        float stepHeight = Grid.LayerHeight * 4 / 3;
        float halfDepth = GetLength(3) / 2;
        float top = 4 * Grid.LayerHeight - Grid.Gap;
        var side = mesh.RoundedOutline(.08f, new(-halfDepth, 0), new(halfDepth, 0),
            new(halfDepth, stepHeight), new(halfDepth - StepDepth, stepHeight),
            new(halfDepth - StepDepth, 2 * stepHeight), new(halfDepth - 2 * StepDepth, 2 * stepHeight),
            new(halfDepth - 2 * StepDepth, top), new(-halfDepth, top));
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) mesh.AddExtruded(side, GetLength(width), edgeRadius: .09f);
    }

    public static void DrawFence(MeshBuilder mesh, int width)
    {
        for (int i = 0; i < width; i++)
            mesh.AddStandingBox((i - (width - 1) / 2f) * Grid.PegSpacing, 0, 0, new(.34f, Height, .34f), edgeRadius: .1f);
        foreach (float y in stackalloc[] { 0, .5f }) mesh.AddStandingBox(0, y, 0, new(GetLength(width), .2f, .24f), edgeRadius: .08f);
        mesh.AddPegs(width, depth: 1, Grid.BrickHeight);
    }

    public static void DrawLadder(MeshBuilder mesh)
    {
        float top = 6 * Grid.LayerHeight - Grid.Gap;
        mesh.ForBothSides(GetLength(2) / 2 - .13f, x => mesh.AddStandingBox(x, 0, 0, new(.26f, top, .3f), edgeRadius: .1f));
        for (int i = 0; i < 5; i++) mesh.AddTube(radius: .1f, segments: 9, new(-.6f, .36f + i * .54f, 0), new(.6f, .36f + i * .54f, 0));
    }

    public static void DrawWindow(MeshBuilder mesh, int width)
    {
        const float FrameWidth = .24f;
        // The pane and the glazing bars end inside the frame.
        const float PaneInset = .22f;
        const float BarInset = .2f;
        float halfWidth = GetLength(width) / 2;
        float top = 4 * Grid.LayerHeight - Grid.Gap;
        mesh.AddExtruded(CreateRectangle(inset: 0), SinglePegWidth, Grid.EdgeRadius, CreateRectangle(FrameWidth));
        mesh.AddPegs(width, depth: 1, 4 * Grid.LayerHeight);
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.AddBox(0, top / 2, .08f, new(2 * halfWidth - 2 * PaneInset, top - 2 * PaneInset, .1f), edgeRadius: .03f, steps: 1);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, top / 2, -.02f))
        {
            mesh.AddBox(new(.13f, top - 2 * BarInset, .16f), edgeRadius: .05f);
            mesh.AddBox(new(2 * halfWidth - 2 * BarInset, .13f, .16f), edgeRadius: .05f);
        }

        Outline CreateRectangle(float inset) =>
            mesh.CreateRoundedRectangle(.11f, -halfWidth + inset, inset, halfWidth - inset, top - inset);
    }

    public static void DrawDoorFrame(MeshBuilder mesh)
    {
        float halfWidth = GetLength(3) / 2;
        float top = DoorHeight - Grid.Gap;
        mesh.AddExtruded(mesh.CreateRoundedRectangle(radius: .1f, -halfWidth, 0, halfWidth, top), SinglePegWidth, Grid.EdgeRadius,
            mesh.CreateRoundedRectangle(radius: .1f, -DoorHingeDistance, .2f, DoorHingeDistance, top - .25f));
        mesh.AddPegs(width: 3, depth: 1, DoorHeight);
    }

    public static void DrawDoorLeaf(MeshBuilder mesh, Colour colour)
    {
        float width = 2 * DoorHingeDistance - .04f;
        float height = DoorHeight - .5f;
        using var hinge = mesh.PushTransform(-width / 2, 0, 0);
        mesh.SetPaint(colour).AddExtruded(mesh.CreateRoundedRectangle(radius: .1f, -width / 2, 0, width / 2, height), thickness: .24f,
            edgeRadius: .08f, Outline.Circle(new(0, height * .7f), radius: .42f, mesh.GetStepCount(20, min: 10)));
        mesh.SetPaint(WindowsAndDoors.PanePaint);
        mesh.AddBox(0, height * .7f, 0, new(.9f, .9f, .08f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f));
        mesh.AddBox(0, height * .26f, -.1f, new(width - .5f, height * .3f, .1f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-width / 2 + .26f, height * .46f, -.2f), radius: .13f, detail: 5);
    }

    public static void DrawEye(MeshBuilder mesh, Colour iris)
    {
        mesh.AddBrick(width: 1, depth: 1);
        using var _ = mesh.PushTransform(0, Height / 2, -SinglePegWidth / 2 + .03f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .33f, thickness: .1f);
        using (mesh.PushTransform(.03f, 0, -.07f))
            mesh.SetPaint(iris).AddUprightDisc(radius: .2f, thickness: .07f, edgeRadius: .03f, segments: 20);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.04f, .08f, -.14f), radius: .055f, detail: 3);
    }

    public static void DrawFlower(MeshBuilder mesh)
    {
        Paint tint = mesh.Paint;
        mesh.SetPaint(Palette.Leaf);
        DrawStem(mesh, footRadius: .32f, footHeight: .16f, stemBottom: new(.09f, .2f), stemTop: new(.08f, .85f));
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, .48f, 0), new Vector3(.26f, .08f, .13f), detail: 4));
        using (mesh.PushTransform(new Vector3(0, 1.05f, -.04f), pitch: 22))
        {
            mesh.SetPaint(tint).AddExtruded(Garden.CreatePetals(mesh, 5, inner: .24f, outer: .5f), thickness: .2f, edgeRadius: .09f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.1f), new Vector3(.17f, .17f, .1f), detail: 4);
        }
    }

    public static void DrawFlag(MeshBuilder mesh)
    {
        Paint tint = mesh.Paint;
        mesh.SetPaint(Palette.Milk);
        DrawStem(mesh, footRadius: .34f, footHeight: .2f, stemBottom: new(.07f, .24f), stemTop: new(.06f, 1.9f));
        mesh.AddSphere(new(0, 1.95f, 0), radius: .11f, detail: 4);
        using (mesh.PushTransform(.42f, 1.5f, 0))
            mesh.SetPaint(tint).AddExtruded(
                mesh.RoundedOutline(.08f, new(-.4f, -.34f), new(.42f, -.28f), new(.3f, 0), new(.42f, .3f), new(-.4f, .34f)),
                thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Draws a thin stem on a flat, round foot.</summary>
    static void DrawStem(MeshBuilder mesh, float footRadius, float footHeight, Vector2 stemBottom, Vector2 stemTop) =>
        mesh.AddRevolved(segments: 18, edgeRadius: .06f, new(0, 0), new(footRadius, 0), new(footRadius, footHeight),
            stemBottom, stemTop, stemTop with { X = 0 });

    public static Toy CreateWheels(Colour colour, Colour rims)
    {
        const float Radius = .42f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawPlate));
        model.AddAxles(sideOffset: .86f, Radius, thickness: .3f, rims, .95f, -.95f);
        return new()
        {
            Name = "Wheel brick", RiggedModel = model, IdleClip = RideClips.Still,
            Sockets = [.. Pegs.CreateGrid(width: 2, depth: 4, new(0, .3f + Grid.LayerHeight, 0), Joint.Body)],
        };

        void DrawPlate(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(0, .3f, 0);
            mesh.SetPaint(colour).AddPlate(width: 2, depth: 4);
        }
    }

    public static void DrawPropeller(MeshBuilder mesh, Colour blades)
    {
        mesh.SetPaint(blades);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 120))
            using (mesh.PushTransform(new Vector3(0, .42f, -.12f), yaw: 22))
                mesh.AddSphere(default, new Vector3(.17f, .4f, .06f), detail: 5);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.12f), new Vector3(.17f, .17f, .2f), detail: 5);
    }

    /// <summary>Half the depth of a brick that is two pegs deep.</summary>
    static float HalfDepth => GetLength(2) / 2;
}
