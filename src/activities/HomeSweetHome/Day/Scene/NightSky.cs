namespace Mobbi.HomeSweetHome;

/// <summary>Builds the moon and stars of the night sky.</summary>
sealed class NightSky(SubScene scene, SceneController_ADAY home)
{
    const float MoonX = 3.6f;

    static readonly Model starModel = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFF0B0).Unlit());
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .5f), thickness: .16f, edgeRadius: .05f);
    });

    public void Build()
    {
        home.nightSky = scene.Add("Night sky");
        scene.Add(Toy.Moon(), new(MoonX, 4.2f, 7), scale: .8f, parent: home.nightSky.Transform)
            .AddTapResponse(sound: "sfx_default_star_ping");
        ScatterStars();
    }

    void ScatterStars()
    {
        const int StarCount = 20;
        for (int i = 0; i < StarCount; i++)
        {
            float x = -8.6f + 17.2f * Scatter(i, .618f);
            float y = 3.9f + 2.3f * Scatter(i, .755f);
            float size = .55f + .5f * Scatter(i, .37f);
            // Moves stars out from behind the moon.
            if (MathF.Abs(x - MoonX) < 1) x += 2;
            AddNightStar(new(x, y, 6), size);
        }

        // Returns a value from 0 to 1. Multiples of irrational numbers are distributed evenly.
        static float Scatter(int i, float irrational) => i * irrational % 1;
    }

    void AddNightStar(Vector3 position, float size)
    {
        var star = scene.Add("Star", position, new(0, 0, 40 * position.X), parent: home.nightSky.Transform);
        star.Transform.Sizing = Sizing.Toy;
        star.Transform.LocalScale = new(size);
        var renderer = star.AddRenderer(starModel);
        star.AddTouchArea(.9f);
        star.Add<Star_ADAY>(nightStar => nightStar.modelRenderer = renderer);
        star.Add<MobbiTouchInput>().isDraggable = false;
    }
}
