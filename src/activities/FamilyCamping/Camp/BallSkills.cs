using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping;

/// <summary>Ball skills of a kid at the camp, such as throwing, catching and kicking the beach ball. Each method is a coroutine.</summary>
sealed class BallSkills(CampingFunChild child)
{
    bool isFirstThroww = true;

    /// <summary>Makes the kid throw the ball to a target, or straight up. The first throw never misses.</summary>
    public IEnumerator<Wait> Throw(CampingFunBall ball, Vector3 target, bool straightUp)
    {
        const float WindUpTime = .81f;
        const float FollowThroughTime = .15f;
        const float MisthrowProbability = .3f;
        child.SetTriggerBriefly("ThrowBall", resetAfter: .2f);
        yield return Wait.Seconds(WindUpTime);
        // The player may have taken the ball away in the meantime.
        if (!child.IsHoldingBall) yield break;
        float chanceOfMisthrow = isFirstThroww ? 0 : MisthrowProbability;
        isFirstThroww = false;
        child.SetHoldingPose(false);
        ball.Release();
        if (straightUp) ball.ThrowStraightUp();
        else ball.ThrowTo(target, child, chanceOfMisthrow);
        yield return Wait.Seconds(FollowThroughTime);
    }

    /// <summary>Makes the kid catch the arriving ball.</summary>
    public IEnumerator<Wait> Catch(CampingFunBall ball) =>
        Grasp(ball, "CatchBall", graspDelay: .1f, restOfAnimation: 1.3f, () => ball.State is BallState.Thrown or BallState.InPlay);

    /// <summary>Makes the kid stagger when the ball hits it from behind.</summary>
    public IEnumerator<Wait> Fumble(CampingFunBall ball)
    {
        const float StaggerTime = 1.15f;
        const float ChaseProbability = .15f;
        var hitPosition = ball.Transform.Position;
        ball.PlayBounceSound(overrideVolume: true);
        child.animator.SetTrigger("LooseBallance");
        yield return Wait.Seconds(StaggerTime);
        if (GameRandom.Happens(ChaseProbability)) child.ChaseBall(ball, CampingFunChild.DefaultKickChance);
        else if (child.CanInteractWithBall) child.TurnTo(hitPosition);
    }

    /// <summary>Makes the kid kick the ball forwards.</summary>
    public IEnumerator<Wait> Kick(CampingFunBall ball)
    {
        const float SwingTime = .5f;
        const float FollowThroughTime = .15f;
        const float KickDistance = 4;
        child.animator.SetTrigger("KickBall");
        yield return Wait.Seconds(SwingTime);
        if (!ball.IsLoose) yield break;
        ball.PlayBounceSound(overrideVolume: false);
        ball.ThrowTo(child.Transform.Position + KickDistance * child.Transform.Forward, child, chanceOfMisthrow: 0);
        yield return Wait.Seconds(FollowThroughTime);
    }

    /// <summary>Makes the kid pick up the ball from the ground.</summary>
    public IEnumerator<Wait> PickUp(CampingFunBall ball) =>
        Grasp(ball, "PickUpBall", graspDelay: .15f, restOfAnimation: .6f, () => ball.IsLoose);

    /// <summary>Coroutine that plays a grasp animation, and attaches the ball to the kid's hands if it is still within reach.</summary>
    /// <param name="trigger">Animator trigger of the animation.</param>
    /// <param name="graspDelay">Delay between the start of the animation and the grasp, in seconds.</param>
    /// <param name="restOfAnimation">Duration of the animation after the grasp, in seconds.</param>
    IEnumerator<Wait> Grasp(CampingFunBall ball, string trigger, float graspDelay, float restOfAnimation, Func<bool> isBallThere)
    {
        child.SetHoldingPose(true);
        child.animator.SetTrigger(trigger);
        yield return Wait.Seconds(graspDelay);
        if (isBallThere()) ball.Hold(child.ballParent);
        yield return Wait.Seconds(restOfAnimation);
    }
}
