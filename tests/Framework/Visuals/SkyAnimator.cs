namespace Toybox.Framework.Tests;

/// <summary>Test animator with the parameters of a painted sun or moon. Its only animation is motionless.</summary>
static class SkyAnimator
{
    public static Animator AddTo(SceneObject sceneObject, string[]? bools = null, string[]? triggers = null)
    {
        var still = Clip.Loop("Still", seconds: 1, static (_, _) => { });
        var controller = new AnimatorController("Sky", new AnimatorLayer("All", AnimatorState.Else(still)))
        {
            Bools = bools ?? [],
            Triggers = triggers ?? [],
        };
        return sceneObject.Add<Animator>(animator => animator.Controller = controller);
    }
}
