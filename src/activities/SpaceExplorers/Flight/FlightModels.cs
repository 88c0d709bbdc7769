namespace Mobbi.SpaceExplorers;

static class FlightModels
{
    /// <summary>
    /// 3D model of a blue planet with a radius of 1 unit. Only the part of the surface that comes into view as the planet turns about its
    /// z-axis has continents and clouds.
    /// </summary>
    public static readonly Model Planet = Model.Create(static mesh => new PlanetPainter(mesh, new Random(4)).Draw());

    sealed class PlanetPainter(MeshBuilder mesh, Random random)
    {
        static readonly Colour[] landColours = [new(0xF2D98A), new(0x62C466), new(0x7ED070)];

        public void Draw()
        {
            const int ContinentCount = 15;
            const int DegreesPerContinent = 360 / ContinentCount;
            mesh.Paint = new Colour(0x2D8FF0).WithGloss(.5f);
            mesh.AddSphere(default, radius: 1, detail: 26);
            for (int i = 0; i < ContinentCount; i++)
            {
                float longitude = i * DegreesPerContinent + RandomBetween(-5, 5);
                float latitude = RandomBetween(-34, -14);
                AddContinent(longitude, latitude, RandomBetween(.06f, .085f), landColours[i % landColours.Length]);
                AddCloud(longitude + RandomBetween(8, 14), RandomBetween(-30, -5));
            }
        }

        void AddContinent(float longitude, float latitude, float size, Colour colour)
        {
            const int PatchCount = 5;
            // Each patch is slightly higher than the previous one, to prevent flickering where patches overlap.
            const float PatchHeightStep = .0004f;
            for (int i = 0; i < PatchCount; i++)
            {
                float height = 1 + i * PatchHeightStep;
                float patchLongitude = longitude + RandomBetween(-4.5f, 4.5f);
                float patchLatitude = latitude + RandomBetween(-4, 4);
                AddPatch(patchLongitude, patchLatitude, size * RandomBetween(.6f, 1), height, colour);
            }
        }

        void AddCloud(float longitude, float latitude)
        {
            for (int i = -1; i <= 1; i++)
            {
                float size = i == 0 ? .036f : .024f;
                AddPatch(longitude + i * 1.9f, latitude + RandomBetween(-.5f, .5f), size, height: 1.012f, Palette.Milk);
            }
        }

        void AddPatch(float longitude, float latitude, float size, float height, Colour colour)
        {
            Vector3 patchRadii = new(size * 1.5f, size, .008f);
            var direction = Vector3.Transform(Vector3.UnitY, Angle.Euler(latitude, 0, 0));
            direction = Vector3.Transform(direction, Angle.Euler(0, 0, longitude));
            mesh.Paint = colour.WithGloss(.2f);
            var rotation = Matrix4x4.CreateFromQuaternion(Angle.LookRotation(direction));
            var translation = Matrix4x4.CreateTranslation(direction * height);
            using (mesh.PushTransform(rotation * translation)) mesh.AddSphere(default, patchRadii, detail: 6);
        }

        float RandomBetween(float min, float max) => min + (max - min) * random.NextSingle();
    }
}
