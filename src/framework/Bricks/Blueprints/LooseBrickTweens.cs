namespace Mobbi;

/// <summary>Animations of a loose brick in a building puzzle: it scales up when it appears, and hops as a hint.</summary>
sealed class LooseBrickTweens(FreeBuildKiroBrick brick)
{
    const float HintTime = .7f;
    const float HintHeight = .7f;
    const float GrowTime = .2f;

    Coroutine? scaleCoroutine;
    Coroutine? hopCoroutine;

    BuildBlueprint Blueprint => brick.buildBlueprint;

    /// <summary>Makes the brick hop to show the player that it can be placed next.</summary>
    public void Hop()
    {
        var start = brick.Transform.Position;
        brick.Rigidbody?.IsDynamic = false;
        brick.controller.PlayPromptAudio();
        brick.Over(ref hopCoroutine, HintTime,
            progress => brick.Transform.Position = start.Add(y: HintHeight * Blueprint.bounceCurve.Evaluate(progress)),
            onComplete: () =>
            {
                // The brick must fall if the brick below it is removed.
                if (!brick.IsHeld) brick.Rigidbody?.IsDynamic = true;
            },
            asLongAs: () => !brick.IsDragged && !brick.IsMovingAfterTap);
    }

    /// <summary>Makes the brick appear by scaling it up from 0.</summary>
    public void ScaleUp()
    {
        // A tween that is still running would also change the scale.
        Tweening.Kill(brick.Transform);
        brick.Rigidbody?.IsDynamic = false;
        brick.Over(ref scaleCoroutine, GrowTime, progress => brick.Transform.LocalScale = new(progress), onComplete: () =>
        {
            // During the animation, the player may have connected the brick, or a crane may have picked it up.
            if (brick is { IsFree: true, IsMovingAfterTap: false }) brick.Rigidbody?.IsDynamic = true;
        });
    }
}
