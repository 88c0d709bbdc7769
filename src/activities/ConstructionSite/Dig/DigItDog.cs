namespace Mobbi.ConstructionSite;

/// <summary>Fetches the bone: it growls, shakes its prize, and shows it before it runs.</summary>
public sealed class DigItDog : DigItSpawnedBuilder
{
    public string growlClip = "dog_growl";

    public DigItDog() => intoClip = "dog_bark";

    protected override void HandleJumpIn() => Site.PlayOneShot(growlClip);

    protected override IEnumerator<Wait> Catch(SceneObject find)
    {
        animator.SetTrigger("Shake");
        Run(MoveToHands(find));
        Site.PlayOneShot(growlClip);
        yield return Wait.Seconds(1.5f);
    }

    protected override IEnumerator<Wait> Linger()
    {
        Site.PlayOneShot(intoClip);
        yield return Wait.Seconds(.5f);
    }
}
