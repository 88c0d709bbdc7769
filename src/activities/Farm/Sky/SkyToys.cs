namespace Mobbi.Farm;

/// <summary>3D models for the farm's sky: sun, moon and stars.</summary>
static class SkyToys
{
    const int StarCount = 6;

    static readonly Toy star = new()
    {
        Name = "Night star",
        Model = Model.Create(mesh => mesh.SetPaint(Palette.Milk.Unlit())
            .AddExtruded(Symbols.CreateStar(mesh, radius: .36f, points: 4), thickness: .1f, edgeRadius: .04f)),
        Role = RenderRole.Backdrop,
    };

    public static readonly InteractiveToy Sky = new("Sky", sceneObject => sceneObject.Add<FarmSky>(sky =>
    {
        sky.sun = AddSun(Toy.Sun().Instantiate(sceneObject.Transform));
        sky.moon = AddMoon(Toy.Moon().Instantiate(sceneObject.Transform));
        sky.nightStars = [.. Enumerable.Range(0, StarCount).Select(_ => star.Instantiate(sceneObject.Transform).Transform)];
        foreach (var renderer in sceneObject.GetAllInChildren<Renderer>(includeInactive: true)) renderer.Role = RenderRole.Backdrop;
    }));

    static DayNightCycleSun AddSun(SceneObject toy) => toy.Add<DayNightCycleSun>(sun =>
    {
        sun.animator = toy.Require<Animator>();
        sun.animator.Controller = ObjectControllers.Sun;
        sun.sunGroup = toy.GetOrAddJointHandle(Joint.Rotor);
        sun.singleTapClip = Sound.GetClip("sun_spin");
        sun.multiSpinClip = Sound.GetClip("sun_rainbow");
    });

    static DayNightCycleMoon AddMoon(SceneObject toy) => toy.Add<DayNightCycleMoon>(moon =>
    {
        moon.animator = toy.Require<Animator>();
        moon.singleTapClip = Sound.GetClip("moon_bounce");
    });
}
