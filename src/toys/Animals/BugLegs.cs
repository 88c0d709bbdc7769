namespace Toybox.Toys.Animals;

/// <summary>Legs of an insect or spider model.</summary>
/// <param name="body">Half extents of the body, in peg spacings.</param>
/// <param name="hipHeight">Height of the hip joint above the ground, in peg spacings.</param>
sealed class BugLegs(Vector3 body, Colour colour, float hipHeight)
{
    const float FootHeight = .05f;

    // Joints of a spider's legs on the right, each with the forward component of the leg's direction. Negative for hind legs.
    static readonly (Joint Joint, float Forward)[] longLegs =
        [(Joint.ForelegRight, .78f), (Joint.ArmRight, .26f), (Joint.LegRight, -.26f), (Joint.HindlegRight, -.78f)];

    // Height of the feet relative to the hips.
    readonly float floor = FootHeight - hipHeight;

    /// <summary>Adds short, rigid insect legs.</summary>
    public void AddShort(RiggedModel model, int legsPerSide) =>
        model.AddPart(Joint.Hips, Model.Create(mesh => DrawShortLegs(mesh, legsPerSide)));

    void DrawShortLegs(MeshBuilder mesh, int legsPerSide)
    {
        mesh.Paint = colour;
        foreach (float side in stackalloc[] { -1f, 1f })
            for (int i = 0; i < legsPerSide; i++)
            {
                float forward = legsPerSide == 1 ? 0 : .45f - .9f * i / (legsPerSide - 1);
                Vector3 hip = new(side * body.X * .6f, -body.Y * .6f, forward * body.Z);
                Vector3 foot = new(side * body.X * .84f, floor + .01f, forward * body.Z * 1.2f);
                mesh.AddTube(radius: .055f, segments: 5, hip, foot);
            }
    }

    /// <summary>Adds long spider legs, with knees above the back and joints for walking.</summary>
    /// <param name="reach">Sideways reach of the legs, in peg spacings.</param>
    public void AddLong(RiggedModel model, float reach)
    {
        foreach (var (joint, forward) in longLegs)
        {
            var leg = Model.Create(mesh => DrawLongLeg(mesh, reach, forward));
            model.AddLimbPair(joint, Joint.Hips, new(body.X * .75f, 0, forward * .5f), leg, leftModel: leg.Mirrored());
        }
    }

    void DrawLongLeg(MeshBuilder mesh, float reach, float forward)
    {
        Vector3 knee = new(reach * .5f, reach * .5f, forward * reach * .5f);
        Vector3 ankle = new(reach * .96f, reach * .16f, forward * reach);
        Vector3 foot = new(reach * 1.22f, floor, forward * reach * 1.3f);
        mesh.Paint = colour;
        mesh.AddTaperedTube(startRadius: .095f, endRadius: .07f, segments: 7, default, knee, ankle, foot);
    }
}
