namespace Toybox.Toys.Playthings;

/// <summary>3D model of a candy cane.</summary>
static class CandyCaneModel
{
    /// <summary>Adds a candy cane to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour stripe)
    {
        const float StemX = .18f;
        var hook = Angle.DirectionsBetween(15, 180, steps: 5).Select(GetHookPoint);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .08f, segments: 10,
            [new(StemX, .08f, 0), new(StemX, .45f, 0), new(StemX, .82f, 0), .. hook, new(-.23f, .82f, 0)]);
        mesh.Paint = stripe;
        for (int i = 0; i < 7; i++) DrawStripe(new(StemX, .16f + i * .12f, 0), roll: 32, bottom: 0, top: .05f);
        float[] hookStripeAngles = [55f, 100, 150];
        foreach (float angle in hookStripeAngles)
            DrawStripe(GetHookPoint(Angle.Direction(angle)), roll: angle + 25, bottom: -.02f, top: .03f);

        static Vector3 GetHookPoint(Vector2 direction) => new(direction.X * .2f - .02f, .92f + direction.Y * .2f, 0);

        // Draws a slanted stripe around the candy cane.
        void DrawStripe(Vector3 position, float roll, float bottom, float top)
        {
            using (mesh.PushTransform(position, roll: roll))
                mesh.AddRevolved(segments: 14, edgeRadius: .008f,
                    new(.06f, bottom), new(.092f, bottom), new(.092f, top), new(.06f, top));
        }
    }
}
