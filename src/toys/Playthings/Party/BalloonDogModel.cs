namespace Toybox.Toys.Playthings;

/// <summary>3D model of a balloon dog, twisted from a single long balloon.</summary>
static class BalloonDogModel
{
    /// <summary>Distance of the legs and ears from the dog's centre line, in units.</summary>
    const float SideOffset = .13f;

    static readonly Link trunk = new(new(-.32f, .8f, 0), new(.45f, .78f, 0));
    static readonly Link tail = new(new(.47f, .8f, 0), new(.85f, 1.3f, 0), Radius: .12f);
    static readonly Link neck = new(new(-.35f, .8f, 0), new(-.48f, 1.3f, 0), Radius: .14f);
    static readonly Link muzzle = new(new(-.5f, 1.3f, 0), new(-1, 1.18f, 0), Radius: .15f);
    static readonly Link foreleg = new(new(-.32f, .78f, SideOffset * .5f), new(-.34f, .15f, SideOffset * 1.2f));
    static readonly Link hindLeg = new(new(.45f, .75f, SideOffset * .5f), new(.47f, .15f, SideOffset * 1.2f));
    static readonly Link ear = new(new(-.46f, 1.3f, SideOffset * .4f), new(-.3f, 1.78f, SideOffset * 1.4f), Radius: .13f);

    /// <summary>Draws a balloon dog that faces along the negative x axis.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        foreach (float side in Drawing.BothSides)
        {
            foreleg.OnSide(side).Draw(mesh);
            hindLeg.OnSide(side).Draw(mesh);
        }
        trunk.Draw(mesh);
        tail.Draw(mesh);
        neck.Draw(mesh);
        foreach (float side in Drawing.BothSides) ear.OnSide(side).Draw(mesh);
        muzzle.Draw(mesh);
        DrawNose(mesh);
    }

    static void DrawNose(MeshBuilder mesh) => mesh.AddSphere(new(-1.08f, 1.18f, 0), radius: .05f, detail: 3);

    /// <summary>Section of the balloon between two twists.</summary>
    /// <param name="Radius">Radius in the middle. The ends are thin.</param>
    readonly record struct Link(Vector3 Start, Vector3 End, float Radius = .16f)
    {
        /// <summary>Returns this section of the balloon, or its mirror image on the other side of the dog.</summary>
        /// <param name="side">1 for this section, or -1 for its mirror image.</param>
        public Link OnSide(float side) => this with { Start = Start with { Z = side * Start.Z }, End = End with { Z = side * End.Z } };

        public void Draw(MeshBuilder mesh) =>
            mesh.AddTube(segments: 14, GetRadius, Start, Vector3.Lerp(Start, End, .3f), Vector3.Lerp(Start, End, .7f), End);

        float GetRadius(float t)
        {
            const float EndRadius = .05f, FirstAngle = .25f, Arc = 2.64f, Pointedness = .45f;
            return EndRadius + (Radius - EndRadius) * MathF.Pow(MathF.Sin(FirstAngle + t * Arc), Pointedness);
        }
    }
}
