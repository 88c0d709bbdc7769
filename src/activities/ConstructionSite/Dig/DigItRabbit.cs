namespace Mobbi.ConstructionSite;

/// <summary>Rabbit that jumps out of the hole, sniffs at its edge and hops away.</summary>
public sealed class DigItRabbit : DigItVisitor
{
    /// <summary>Duration of the rabbit's sniffing, in seconds.</summary>
    const float SniffDuration = 1.75f;

    /// <summary>Duration of each hop, in seconds.</summary>
    const float HopTime = .45f;

    const float HopHeight = .5f;

    /// <summary>Time that the rabbit takes to reach its full size as it jumps out of the hole, in seconds.</summary>
    const float GrowthTime = .25f;

    public string sniffClip = "rabbit";

    /// <summary>Time since the start of the current hop, in seconds.</summary>
    float hopElapsed = HopTime;

    public void CallRabbitSpawn() => RunCoroutine(RabbitSpawn());

    IEnumerator<Wait> RabbitSpawn()
    {
        Jump();
        // The rabbit grows as it jumps out of the earth, because it is larger than the hole.
        var fullSize = Transform.LocalScale;
        Transform.LocalScale = default;
        Transform.ScaleTo(fullSize, GrowthTime);
        yield return Transform.Fly(Site.holeEdgePoint.Position, seconds: .5f, height: .6f, Site.holeEdgePoint.Rotation);
        yield return Wait.Seconds(.5f);
        animator.SetTrigger("Beg");
        Site.PlayOneShot(sniffClip);
        Site.IsMiscObjectGone = true;
        yield return Wait.Seconds(SniffDuration);
        yield return Wait.For(RunAway(seconds: 2.3f));
    }

    protected override void UpdateRunning()
    {
        hopElapsed += Time.Delta;
        if (hopElapsed > HopTime)
        {
            hopElapsed = 0;
            Jump();
        }
        // The run has just placed the rabbit on the ground.
        var groundPosition = Transform.Position;
        float hopHeight = HopHeight * Curves.Arc(hopElapsed, 0, HopTime);
        Transform.Position = groundPosition.Add(y: hopHeight);
    }
}
