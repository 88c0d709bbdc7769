namespace Mobbi.Farm;

/// <summary>Models for the sky of each scene: the sun, the moon and the stars.</summary>
static class SkyToys
{
    const int Stars = 6;

    static readonly Toy star = new()
    {
        Name = "Night star",
        Model = Model.Create(mesh => mesh.In(Palette.Milk.Unlit()).Extrude(Symbols.Star(mesh, .36f, points: 4), .1f, .04f)),
        Role = RenderRole.Backdrop,
    };

    public static readonly InteractiveToy Sky = new("Sky", sceneObject => sceneObject.Add<FarmSky>(sky =>
    {
        sky.sunScript = Sun(Toy.Sun().Instantiate(sceneObject.Transform));
        sky.moonScript = AddMoon(Toy.Moon().Instantiate(sceneObject.Transform));
        sky.nightStars = [.. Enumerable.Range(0, Stars).Select(_ => star.Instantiate(sceneObject.Transform).Transform)];
        foreach (var renderer in sceneObject.GetAllBelow<Renderer>(inactive: true)) renderer.Role = RenderRole.Backdrop;
    }));

    static DayNightCycleSun Sun(SceneObject toy) => toy.Add<DayNightCycleSun>(sun =>
    {
        sun.animator = toy.Require<Animator>();
        sun.animator.Controller = ThingMoves.Sun;
        sun.sunGroup = toy.OverrideJoint(Joint.Rotor);
        sun.singleTapClip = Sound.Clip("sun_spin");
        sun.multiSpinClip = Sound.Clip("sun_rainbow");
    });

    static DayNightCycleMoon AddMoon(SceneObject toy) => toy.Add<DayNightCycleMoon>(moon =>
    {
        moon.animator = toy.Require<Animator>();
        moon.singleTapClip = Sound.Clip("moon_bounce");
    });
}
