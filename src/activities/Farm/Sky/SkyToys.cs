namespace Mobbi.Farm;

/// <summary>Models for the sky of each scene: the sun, the moon and the stars.</summary>
static class SkyToys
{
    const int Stars = 6;

    static readonly Toy star = new()
    {
        Name = "Night star",
        Model = Model.Of(b => b.In(Palette.Milk.Unlit()).Extrude(Symbols.Star(b, .36f, points: 4), .1f, .04f)),
        Role = RenderRole.Backdrop,
    };

    public static readonly InteractiveToy Sky = new("Sky", thing => thing.Add<FarmSky>(sky =>
    {
        sky.sunScript = Sun(Toy.Sun().Instantiate(thing.Transform));
        sky.moonScript = Moon(Toy.Moon().Instantiate(thing.Transform));
        sky.nightStars = [.. Enumerable.Range(0, Stars).Select(_ => star.Instantiate(thing.Transform).Transform)];
        foreach (var look in thing.GetAllBelow<Renderer>(inactive: true)) look.Role = RenderRole.Backdrop;
    }));

    static DayNightCycleSun Sun(SceneObject toy) => toy.Add<DayNightCycleSun>(sun =>
    {
        sun.animator = toy.Require<Animator>();
        sun.animator.Controller = ThingMoves.Sun;
        sun.sunGroup = toy.OverrideJoint(Joint.Rotor);
        sun.singleTapClip = Sound.Clip("sun_spin");
        sun.multiSpinClip = Sound.Clip("sun_rainbow");
    });

    static DayNightCycleMoon Moon(SceneObject toy) => toy.Add<DayNightCycleMoon>(moon =>
    {
        moon.animator = toy.Require<Animator>();
        moon.singleTapClip = Sound.Clip("moon_bounce");
    });
}
