
namespace Mobbi.OnTheRoad;

/// <summary>Builder for the sky above the camp, with a full moon and tappable stars.</summary>
sealed class NightSky(SubScene scene)
{
    /// <summary>Adds the moon and the stars to the scene.</summary>
    public void Build()
    {
        AddMoon();
        AddStars();
    }

    // The moon is behind the hills, so that its light does not reach the camp.
    void AddMoon()
    {
        var moon = scene.Add("Full moon", new(10, 3.7f, 24));
        moon.AddRenderer(CampToys.FullMoon, new(6));
        moon.AddTouchArea(radius: 1.8f);
        moon.AddTapResponse("sfx_moon_sparkle");
    }

    void AddStars()
    {
        var sky = scene.Add("Starry sky", new(-1.2f, 4.2f, 15));
        var template = CreateStarTemplate(sky);
        sky.Add<StopForTheNightStarrySky>(stars =>
        {
            stars.starTemplate = template;
            stars.box = new(14, 1.2f, 2);
            stars.numStars = 10;
            stars.aSource = sky.Add<SoundSource>();
            stars.starClip = Sound.GetClip(SFX.default_star_ping);
        });
    }

    StopForTheNightStar CreateStarTemplate(SceneObject sky)
    {
        var star = SubScene.MakeTemplate(sky.AddChild("Star"));
        var renderer = star.Add<SpriteRenderer>();
        renderer.Texture = FireworkEffects.Star;
        renderer.Size = new(1.1f);
        renderer.FacesCamera = false;
        renderer.Colour = Palette.Milk.Mix(Palette.Sky, .35f);
        star.AddTouchArea(.55f);
        return star.Add<StopForTheNightStar>(nightLight => nightLight.visual = renderer);
    }
}
