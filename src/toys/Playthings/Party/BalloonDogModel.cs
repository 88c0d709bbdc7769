namespace Toybox.Toys.Playthings;

/// <summary>Model of a dog made from a balloon.</summary>
static class BalloonDogModel
{
    /// <summary>Draws a balloon animal: a dog that is twisted from a long balloon.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float SideOffset = .13f;
        mesh.Paint = colour;
        mesh.ForBothSides(SideOffset, DrawLegs);
        DrawTrunk();
        DrawTail();
        DrawNeck();
        mesh.ForBothSides(SideOffset, DrawEar);
        DrawMuzzle();

        void DrawLegs(float z)
        {
            DrawLink(new(-.32f, .78f, z * .5f), new(-.34f, .15f, z * 1.2f));
            DrawLink(new(.45f, .75f, z * .5f), new(.47f, .15f, z * 1.2f));
        }

        void DrawTrunk() => DrawLink(new(-.32f, .8f, 0), new(.45f, .78f, 0));

        void DrawTail() => DrawLink(new(.47f, .8f, 0), new(.85f, 1.3f, 0), thickness: .12f);

        void DrawNeck() => DrawLink(new(-.35f, .8f, 0), new(-.48f, 1.3f, 0), thickness: .14f);

        void DrawEar(float z) => DrawLink(new(-.46f, 1.3f, z * .4f), new(-.3f, 1.78f, z * 1.4f), thickness: .13f);

        void DrawMuzzle()
        {
            DrawLink(new(-.5f, 1.3f, 0), new(-1, 1.18f, 0), thickness: .15f);
            mesh.AddSphere(new(-1.08f, 1.18f, 0), radius: .05f, detail: 3);
        }

        // Draws a section of the long balloon.
        void DrawLink(Vector3 from, Vector3 to, float thickness = .16f) => mesh.AddTube(segments: 14,
            t => GetLinkRadius(t, thickness), from, Vector3.Lerp(from, to, .3f), Vector3.Lerp(from, to, .7f), to);

        // A link is thick in the middle and thin at both twists.
        static float GetLinkRadius(float t, float thickness)
        {
            const float EndRadius = .05f, FirstAngle = .25f, Arc = 2.64f, Pointedness = .45f;
            return EndRadius + (thickness - EndRadius) * MathF.Pow(MathF.Sin(FirstAngle + t * Arc), Pointedness);
        }
    }
}
