using Mobbi;

namespace Toybox.Examples;

/// <summary>Who plays at the beach, and who is glad when the castle stands.</summary>
public sealed class BeachController : OutingController<BeachController>
{
    public SandBucket? bucket;

    public Carried? ball;

    public Crab? crab;

    public Friend? child;

    protected override void OnCreated()
    {
        base.OnCreated();
        bucket!.Finished += Celebrate;
        ball!.OnTap += _ => Bounce(3.4f, 2);
        ball.OnDragEnd += (_, _) => Bounce(1.6f, 2);
    }

    void Celebrate()
    {
        this.Burst(Spray.Stars, bucket!.towers[1].Transform.Position + new Vector3(0, 3, 0), 1.4f);
        Sound.Play("fanfare_short");
        child!.Invite();
        crab!.Dance();
    }

    void Bounce(float high, int times)
    {
        var place = ball!.Transform;
        Glides.Kill(place);
        var ground = place.Position with { Y = ball.middle.Y };
        Sound.Play("ball_bounce", place);
        place.JumpTo(ground + new Vector3(Chance.Between(-.5f, .5f), 0, 0), high, .55f * times, times);
        place.SpinBy(new(0, Chance.Between(-240, 240f), 0), .55f * times);
    }
}
