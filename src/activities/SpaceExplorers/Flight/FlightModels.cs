namespace Mobbi.SpaceExplorers;

static class FlightModels
{
    /// <summary>A blue world with lands all around, as large as one unit; its rim is seen while it turns about z.</summary>
    public static readonly Model World = Model.Create(mesh =>
    {
        mesh.Paint = new Colour(0x2D8FF0).Shine(.5f);
        mesh.AddSphere(default, 1, 26);
        var random = new Random(4);
        float Any(float low, float height) => low + (height - low) * random.NextSingle();
        for (int i = 0; i < 15; i++)
        {
            float at = i * 24 + Any(-5, 5);
            float sideOffset = Any(-34, -14);
            Land(at, sideOffset, Any(.06f, .085f), i % 3 == 0 ? new(0xF2D98A) : i % 3 == 1 ? new(0x62C466) : new(0x7ED070));
            Cloud(at + Any(8, 14), Any(-30, -5));
        }

        void Land(float around, float sideOffset, float size, Colour colour)
        {
            for (int i = 0; i < 5; i++)
                Patch(around + Any(-4.5f, 4.5f), sideOffset + Any(-4, 4), size * Any(.6f, 1), 1 + i * .0004f, colour);
        }

        void Cloud(float around, float sideOffset)
        {
            for (int i = -1; i <= 1; i++) Patch(around + i * 1.9f, sideOffset + Any(-.5f, .5f), i == 0 ? .036f : .024f, 1.012f,
                Palette.Milk);
        }

        void Patch(float around, float sideOffset, float size, float height, Colour colour)
        {
            var direction = Vector3.Transform(Vector3.UnitY, Angle.Euler(sideOffset, 0, 0) * Quaternion.Identity);
            direction = Vector3.Transform(direction, Angle.Euler(0, 0, around));
            mesh.Paint = colour.Shine(.2f);
            using (mesh.At(Matrix4x4.CreateFromQuaternion(Angle.LookRotation(direction)) * Matrix4x4.CreateTranslation(direction * height)))
                mesh.AddSphere(default, new Vector3(size * 1.5f, size, .008f), 6);
        }
    });
}
