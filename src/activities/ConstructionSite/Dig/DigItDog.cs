namespace Mobbi.ConstructionSite;

/// <summary>
/// Dog that fetches the bone from the hole. It growls, shakes the bone, and barks at the edge of the hole before running away.
/// </summary>
public sealed class DigItDog : DigItSpawnedBuilder
{
    public string growlClip = "dog_growl";

    public DigItDog() => intoClip = "dog_bark";

    protected override void PlayJumpInSound() => Site.PlayOneShot(growlClip);

    protected override IEnumerator<Wait> Catch(SceneObject uncoveredObject)
    {
        animator.SetTrigger("Shake");
        RunCoroutine(MoveToHands(uncoveredObject));
        Site.PlayOneShot(growlClip);
        yield return Wait.Seconds(1.5f);
    }

    protected override IEnumerator<Wait> WaitBeforeLeaving()
    {
        Site.PlayOneShot(intoClip);
        yield return Wait.Seconds(.5f);
    }
}
