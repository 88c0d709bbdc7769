namespace Mobbi.ConstructionSite;

/// <summary>
/// Character that fetches an uncovered object. It runs in from the right, jumps into the hole, takes the object and runs away with it.
/// </summary>
public class DigItSpawnedBuilder : DigItVisitor
{
    /// <summary>Playback speed of the walking animation while the character runs.</summary>
    const float RunningPlaybackSpeed = 4;

    const string WalkSpeedParameter = "walkSpeed";

    /// <summary>Index of the animator layer that makes the character's arms hold an object.</summary>
    const int HoldingLayer = 1;

    /// <summary>Rotation of a carried object relative to the character's hands, in degrees.</summary>
    static readonly Vector3 carriedAngles = new(-6.38f, 180, 0);

    /// <summary>Attach point for the object that the character carries.</summary>
    public Transform objectPoint = null!;

    public string intoClip = "vo_character_wow";

    public void CallTakeAwayObject(SceneObject spawnedObject)
    {
        Site.PlayOneShot(intoClip);
        RunCoroutine(TakeAwayObject(spawnedObject));
    }

    IEnumerator<Wait> TakeAwayObject(SceneObject uncoveredObject)
    {
        yield return Wait.For(RunToHole());
        yield return Wait.For(JumpIntoHole());
        yield return Wait.For(Catch(uncoveredObject));
        yield return Wait.For(JumpOut());
        yield return Wait.For(WaitBeforeLeaving());
        Site.IsMiscObjectGone = true;
        Site.diggerArm.IsInteractive = true;
        animator.SetFloat(WalkSpeedParameter, RunningPlaybackSpeed);
        yield return Wait.For(RunAway(seconds: 2));
    }

    IEnumerator<Wait> RunToHole()
    {
        animator.SetFloat(WalkSpeedParameter, RunningPlaybackSpeed);
        yield return Transform.Fly(Site.holeEdgePoint.Position, seconds: 1.85f);
        animator.SetFloat(WalkSpeedParameter, 0);
    }

    IEnumerator<Wait> JumpIntoHole()
    {
        Vector3 distanceFromObject = new(.8f, -.15f, 0);
        Jump();
        PlayJumpInSound();
        var landingPosition = Site.diggerArm.hole.GetSpawnPoint().Position + distanceFromObject;
        yield return Transform.Fly(landingPosition, seconds: .45f, height: 1);
    }

    IEnumerator<Wait> JumpOut()
    {
        var edge = Site.holeEdgePoint;
        Jump();
        yield return Transform.Fly(edge.Position, seconds: .65f, height: 1, edge.Rotation);
    }

    /// <summary>Coroutine in which the character takes the uncovered object at the bottom of the hole.</summary>
    protected virtual IEnumerator<Wait> Catch(SceneObject uncoveredObject)
    {
        animator.SetTrigger("Catch");
        yield return Wait.Seconds(.15f);
        RunCoroutine(MoveToHands(uncoveredObject));
        yield return Wait.Seconds(.2f);
    }

    /// <summary>Plays the sound of the character jumping into the hole. Does nothing by default.</summary>
    protected virtual void PlayJumpInSound() { }

    /// <summary>Coroutine that delays the character at the edge of the hole before it runs away. Ends immediately by default.</summary>
    protected virtual IEnumerator<Wait> WaitBeforeLeaving()
    {
        yield break;
    }

    protected IEnumerator<Wait> MoveToHands(SceneObject uncoveredObject)
    {
        var carried = uncoveredObject.Transform;
        uncoveredObject.Get<DigItTreasureChest>()?.CloseLid();
        yield return carried.Fly(objectPoint.Position, seconds: .2f);
        var spawnedObject = uncoveredObject.Get<DigItSpawnedObject>();
        carried.Parent = objectPoint;
        carried.LocalPosition = default;
        carried.LocalEulerAngles = spawnedObject is null ? default : carriedAngles;
        if (spawnedObject is null) yield break;
        spawnedObject.DisableParticles();
        animator.SetBool("Holding", true);
        animator.SetLayerWeight(HoldingLayer, 1);
    }
}
