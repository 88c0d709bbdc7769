namespace Toybox.Toys.Tools;

/// <summary>3D model of a traffic cone.</summary>
static class TrafficConeModel
{
    /// <summary>Adds a traffic cone to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(new(.95f, .12f, .95f), edgeRadius: .05f);
        mesh.AddRevolved(segments: 26, edgeRadius: .04f, new(0, .08f), new(.36f, .08f), new(.1f, 1.15f), new(.05f, 1.18f), new(0, 1.18f));
        mesh.Paint = Palette.Milk;
        DrawStripe(.38f, .62f);
        DrawStripe(.82f, .96f);

        void DrawStripe(float bottom, float top)
        {
            const float Thickness = .05f;
            float bottomRadius = GetStripeRadius(bottom);
            float topRadius = GetStripeRadius(top);
            mesh.AddRevolved(segments: 26, edgeRadius: .008f,
                new(bottomRadius - Thickness, bottom), new(bottomRadius, bottom), new(topRadius, top), new(topRadius - Thickness, top));
        }

        // Returns the radius of a traffic cone's stripe at a height. Stripes stand out a little from the cone.
        static float GetStripeRadius(float y) => .36f - (y - .08f) * .26f / 1.07f + .012f;
    }
}
