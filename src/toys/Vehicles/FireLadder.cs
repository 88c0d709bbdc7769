using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a fire engine's turntable ladder, which rotates, rises and extends. At its end is a basket.</summary>
static class FireLadder
{
    const Joint Turntable = Joint.Turret;
    const Joint LowerLadder = Joint.Boom;
    const Joint UpperLadder = Joint.Stick;
    const Joint Basket = Joint.Scoop;

    /// <summary>Adds a turntable ladder with a basket to a fire engine.</summary>
    public static void AddTo(RiggedModel model, Vector3 foot, Colour railColour, Colour trimColour)
    {
        const float RestAngle = 7;
        model.AddMovingPart(Turntable, foot, mesh => DrawTurntable(mesh, trimColour));
        model.AddMovingPart(LowerLadder, new(0, .95f, -.1f), mesh => DrawLadder(mesh, length: 5, width: 1, railColour),
            Turntable, angles: new(-RestAngle, 0, 0));
        model.AddMovingPart(UpperLadder, new(0, .2f, 0), mesh => DrawLadder(mesh, length: 4.7f, width: .72f, Palette.Honey), LowerLadder);
        // Compensates the angle of the ladder, so that the basket is level.
        model.AddMovingPart(Basket, new(0, .05f, 4.75f), mesh => DrawBasket(mesh, trimColour), UpperLadder, angles: new(RestAngle, 0, 0));
    }

    static void DrawTurntable(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = DarkColour;
        mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(1.05f, 0), new(1.05f, .22f), new(0, .22f));
        mesh.Paint = colour.Mix(Palette.Night, .1f);
        mesh.ForBothSides(.62f, x => mesh.AddStandingBox(x, .2f, -.1f, size: new(.24f, .95f, .9f), edgeRadius: .1f));
    }

    static void DrawBasket(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(new(1.7f, .14f, 1.2f), edgeRadius: .06f, steps: 1);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            mesh.AddStandingBox(side * .8f, 0, 0, size: new(.14f, .75f, 1.2f), edgeRadius: .06f, steps: 1);
            mesh.AddStandingBox(0, 0, side * .55f, size: new(1.7f, .75f, .14f), edgeRadius: .06f, steps: 1);
        }
    }

    /// <summary>Draws a ladder lying flat along the z axis.</summary>
    public static void DrawLadder(MeshBuilder mesh, float length, float width, Colour colour)
    {
        mesh.Paint = colour;
        mesh.ForBothSides(width / 2, x => mesh.AddBox(x, .1f, length / 2, size: new(.14f, .2f, length), edgeRadius: .06f, steps: 1));
        if (mesh.Level == DetailLevel.Far) return;
        const float RungSpacing = .5f;
        int rungs = (int)(length / RungSpacing);
        for (int i = 0; i < rungs; i++)
            mesh.AddBox(0, .1f, (i + .5f) * length / rungs, size: new(width, .1f, .1f), edgeRadius: .04f, steps: 1);
    }
}
