namespace Mobbi.Farm;

/// <summary>What hangs in the sky of each place.</summary>
static class SkyToys
{
    const int Stars = 6;

    static readonly Toy star = new()
    {
        Name = "Night star",
        Model = Model.Of(b => b.In(Palette.Milk.Bright()).Cutout(Shapes.Star(b, .36f, points: 4), .1f, .04f)),
        Role = Role.Backdrop,
    };

    public static readonly Living Sky = new("Sky", thing => thing.With<FarmSky>(sky =>
    {
        sky.sunScript = Sun(Toy.Sun().Make(thing.Transform));
        sky.moonScript = Moon(Toy.Moon().Make(thing.Transform));
        sky.nightStars = [.. Enumerable.Range(0, Stars).Select(_ => star.Make(thing.Transform).Transform)];
        foreach (var look in thing.GetAllBelow<Renderer>(inactive: true)) look.Role = Role.Backdrop;
    }));

    static DayNightCycleSun Sun(SceneObject toy) => toy.With<DayNightCycleSun>(sun =>
    {
        sun.animator = toy.The<Animator>();
        sun.animator.Controller = ThingMoves.Sun;
        sun.sunGroup = toy.Handle(Joint.Rotor);
        sun.singleTapClip = Sound.Clip("sun_spin");
        sun.multiSpinClip = Sound.Clip("sun_rainbow");
    });

    static DayNightCycleMoon Moon(SceneObject toy) => toy.With<DayNightCycleMoon>(moon =>
    {
        moon.animator = toy.The<Animator>();
        moon.singleTapClip = Sound.Clip("moon_bounce");
    });
}
