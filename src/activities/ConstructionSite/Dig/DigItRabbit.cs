namespace Mobbi.ConstructionSite;

/// <summary>Pops out of the hole, sniffs at its edge, and hops away.</summary>
public sealed class DigItRabbit : DigItVisitor
{
    const float RabbitDelay = 1.75f;
    const float HopTime = .45f;

    public string sniffClip = "rabbit";

    float hop = HopTime;

    public void CallRabbitSpawn() => Run(RabbitSpawn());

    IEnumerator<Wait> RabbitSpawn()
    {
        Jump();
        yield return Transform.Fly(Site.holeEdgePoint.Position, .5f, .6f, Site.holeEdgePoint.Rotation);
        yield return Wait.Seconds(.5f);
        animator.SetTrigger("Beg");
        Site.PlayOneShot(sniffClip);
        Site.IsMiscObjectGone = true;
        yield return Wait.Seconds(RabbitDelay);
        yield return Wait.For(RunAway(2.3f));
    }

    protected override void HandleRunStep()
    {
        if ((hop += Time.Delta) > HopTime)
        {
            hop = 0;
            Jump();
        }
        Transform.Position = Transform.Position.Add(y: .5f * Curves.Arc(hop, 0, HopTime));
    }
}
