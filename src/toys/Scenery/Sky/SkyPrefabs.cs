using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of a sun and a moon that respond to taps.</summary>
public static class SkyPrefabs
{
    static readonly Model rays = Model.Create(static mesh => mesh.AddSunRays());

    static readonly Model face = Model.Create(static mesh => mesh.AddSunFace());

    /// <summary>
    /// Prefab of a sun whose rays spin when it is tapped, while its face stays upright. Activities can show and hide it as the sky changes.
    /// </summary>
    public static InteractiveToy Sun { get; } = new("Sun_Group", static sceneObject =>
    {
        var spinningRays = sceneObject.AddChild("Rays");
        spinningRays.Add<ModelRenderer>().Model = rays;
        var animator = spinningRays.Add<Animator>(static animator => animator.Controller = ObjectControllers.Sun);
        var uprightFace = sceneObject.AddChild("Face");
        uprightFace.Add<ModelRenderer>().Model = face;
        uprightFace.Add<StaysUpright>();
        sceneObject.Add<SphereCollider>().Radius = 2.6f;
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Interactive_Sun>(sun =>
        {
            sun.sunSprites = [spinningRays.Require<ModelRenderer>(), uprightFace.Require<ModelRenderer>()];
            sun.animator = animator;
            sun.aSource = soundSource;
            sun.aClip = Sound.GetClip("sun_spin");
        });
    });

    /// <summary>Prefab of a sun that moves with the camera. When tapped, it wobbles and its rays spin.</summary>
    public static InteractiveToy RidingSun { get; } = new("Sun", static sceneObject =>
    {
        Toy.Sun().Build(sceneObject);
        var raysTransform = sceneObject.GetOrAddJointHandle(Joint.Rotor);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<Sun2022>(sun =>
        {
            sun.animator = sceneObject.Get<Animator>();
            sun.sunTransform = raysTransform;
            sun.audioVarriables = new(soundSource, Sound.GetClip("sun_spin"));
        });
    });

    /// <summary>Prefab of a moon that moves with the camera, and bounces when tapped.</summary>
    public static InteractiveToy Moon { get; } = new("Moon", static sceneObject =>
    {
        Toy.Moon().Build(sceneObject);
        var soundSource = sceneObject.Add<SoundSource>();
        sceneObject.Add<SpriteMoon2022>(moon =>
        {
            moon.animator = sceneObject.Get<Animator>();
            moon.audioVarriables = new(soundSource, Sound.GetClip("moon_bounce"));
        });
    });
}
