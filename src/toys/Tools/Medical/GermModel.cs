namespace Toybox.Toys.Tools;

/// <summary>3D model of a round germ with a grumpy face.</summary>
static class GermModel
{
    static readonly Vector2[] spikeDirections =
        [new(-.75f, .65f), new(-.28f, .96f), new(.28f, .96f), new(.75f, .65f), new(.98f, .05f), new(-.98f, .05f)];

    /// <summary>Adds a round germ with a grumpy face to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.4f);
        mesh.AddMetaballs([new(0, .55f, 0, .42f), new(.16f, .42f, 0, .34f), new(-.16f, .42f, 0, .34f)], blendDistance: .2f,
            detail: 9, floor: 0);
        foreach (var direction in spikeDirections) DrawSpike(direction);
        DrawEye(-.14f, radius: .15f);
        DrawEye(.17f, radius: .12f);
        DrawMouth();

        void DrawSpike(Vector2 direction)
        {
            mesh.AddTube(radius: .045f, segments: 6, GetPoint(.36f), GetPoint(.56f));
            mesh.AddSphere(GetPoint(.58f), radius: .085f, detail: 4);

            Vector3 GetPoint(float distance) => new(direction.X * distance, .5f + direction.Y * distance, 0);
        }

        void DrawMouth()
        {
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .022f, segments: 5,
                new(-.13f, .34f, -.42f), new(-.04f, .385f, -.45f), new(.05f, .34f, -.45f), new(.14f, .39f, -.42f));
        }

        void DrawEye(float x, float radius)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(x, .6f, -.32f), radius, detail: 5);
            mesh.Paint = Palette.Night;
            mesh.AddSphere(new(x * .85f, .59f, -.33f - radius * .72f), radius * .45f, detail: 4);
        }
    }
}
