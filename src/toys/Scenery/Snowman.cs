namespace Toybox.Toys.Scenery;

/// <summary>3D model of a snowman with a scarf and a hat.</summary>
sealed record Snowman(Colour ScarfColour, Colour HatColour)
{
    const float BellyY = 2;
    const float BellyRadius = .7f;
    const float BellyRadiusSquared = .49f;
    const float HeadY = 2.95f;

    public void Draw(MeshBuilder mesh)
    {
        mesh.Paint = SnowAndIce.SnowPaint;
        mesh.AddMetaballs([new(0, .75f, 0, .95f)], blendDistance: .1f, detail: 10, Garden.GroundCutHeight);
        mesh.AddSphere(new(0, BellyY, 0), BellyRadius, detail: 9);
        mesh.AddSphere(new(0, HeadY, 0), radius: .58f, detail: 9);
        DrawFace(mesh);
        DrawButtons(mesh.SetPaint(Palette.Night));
        DrawScarf(mesh);
        using (mesh.PushTransform(new Vector3(.05f, HeadY + .45f, 0), roll: -8)) DrawHat(mesh);
        DrawArms(mesh);
    }

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        mesh.AddTube(segments: 8, t => .11f - .08f * t, new(0, HeadY - .03f, -.5f), new(.03f, HeadY - .05f, -1.05f));
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, 3.1f, -.53f), radius: .075f, detail: 4));
        mesh.AddSmile(new(0, HeadY - .21f, -.545f), halfWidth: .2f, thickness: .035f);
    }

    static void DrawButtons(MeshBuilder mesh)
    {
        float[] buttonHeights = [1.75f, 2.05f, 2.3f];
        foreach (float y in buttonHeights)
            mesh.AddSphere(new(0, y, GetBellyFrontZ(y) - .01f), radius: .09f, detail: 4);
    }

    /// <summary>Returns the z coordinate of the front of the snowman's belly at the given height.</summary>
    static float GetBellyFrontZ(float y)
    {
        float heightOnBelly = y - BellyY;
        return -MathF.Sqrt(BellyRadiusSquared - heightOnBelly * heightOnBelly);
    }

    void DrawScarf(MeshBuilder mesh)
    {
        mesh.Paint = ScarfColour.WithGloss(.2f);
        mesh.AddTube(radius: .16f, segments: 9,
            [.. Angle.DirectionsBetween(0, 360, steps: 10).Select(direction => direction.AtRadius(.5f, 2.5f))]);
        using (mesh.PushTransform(new Vector3(.32f, 2.05f, -.6f), pitch: 8, roll: 6)) mesh.AddBox(new(.3f, .85f, .12f), edgeRadius: .05f);
    }

    void DrawHat(MeshBuilder mesh)
    {
        mesh.Paint = HatColour.WithGloss(.3f);
        const float BrimRadius = .62f, HatHeight = .62f;
        mesh.AddRevolved(segments: 22, edgeRadius: .06f,
            new(0, 0), new(BrimRadius, 0), new(BrimRadius, .09f), new(.4f, .1f), new(.42f, HatHeight), new(0, HatHeight));
        mesh.Paint = ScarfColour;
        mesh.AddRevolved(segments: 22, edgeRadius: .03f, new(.4f, .1f), new(.445f, .1f), new(.445f, .25f), new(.4f, .25f));
    }

    /// <summary>Adds the snowman's arms to the mesh, as forked twigs.</summary>
    static void DrawArms(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (float side in Drawing.BothSides) DrawForkedTwig(mesh, side);
    }

    static void DrawForkedTwig(MeshBuilder mesh, float side)
    {
        mesh.AddTube(radius: .06f, segments: 6, new(side * .6f, 2.1f, 0), new(side * 1.15f, 2.45f, -.05f), new(side * 1.45f, 2.75f, -.1f));
        mesh.AddTube(radius: .045f, segments: 5, new(side * 1.2f, 2.5f, -.05f), new(side * 1.5f, 2.45f, -.1f));
    }
}
