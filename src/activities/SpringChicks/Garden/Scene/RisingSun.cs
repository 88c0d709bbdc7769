namespace Mobbi.SpringToLife;

/// <summary>Adds the sun, which rises behind the trees as spring comes.</summary>
static class RisingSun
{
    static readonly Clip whirling = Clip.Loop("Whirling", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(Joint.Rotor, z: -t * 360);
        pose.Squash(Joint.Body, .09f * Curves.SineWave(t, 3));
    });

    /// <summary>Animator controller of the sun. The rays rotate slowly, or fast while the "IsAnimating" parameter is true.</summary>
    static readonly AnimatorController sunController = new("Sun",
        new AnimatorLayer("All", AnimatorState.While("IsAnimating", whirling), AnimatorState.Else(Toy.Sun().IdleClip!)))
    {
        Bools = ["IsAnimating"],
    };

    /// <summary>Adds the sun far behind the trees, which hide it at first.</summary>
    public static RisingSunController AddRisingSun(this SubScene scene)
    {
        var sky = scene.AddToyRoot("Sun", new(0, 8.9f, 21));
        sky.Transform.LocalScale = new(2.6f);
        var sun = scene.Add(Toy.Sun(), scale: .62f, parent: sky.Transform);
        var animator = sun.Require<Animator>();
        animator.Controller = sunController;
        return sky.Add<RisingSunController>(controller =>
        {
            controller.sunTransform = sun.Transform;
            controller.raysAnimator = animator;
            controller.audioVarriables = new(sky.Add<SoundSource>(), Sound.GetClip("sun_spin"));
        });
    }
}
