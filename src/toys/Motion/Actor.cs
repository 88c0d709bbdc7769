namespace Toybox.Toys.Motion;

/// <summary>Lets a jointed toy play clips, and blink.</summary>
public sealed class Actor : Component
{
    const float BlinkSeconds = .15f;

    PuppetRenderer? body;
    float untilBlink, rolled;
    Vector3 before;

    public ClipPlayer Player { get; set; } = new(FigureClips.Idling);

    /// <summary>Worn in place of the clip's own face.</summary>
    public Face? Face { get; set; }

    protected override void OnCreated()
    {
        body = this.Get<PuppetRenderer>();
        before = Transform.Position;
        untilBlink = 2 + 2 * (before.X * .37f % 1);
    }

    protected override void OnUpdate()
    {
        var way = Transform.Position - before;
        before = Transform.Position;
        rolled += Vector3.Dot(way, Transform.Forward);
        untilBlink -= Time.Delta;
        if (untilBlink < 0) untilBlink = 3;
        var pose = Player.Update(Time.Delta);
        pose.Rolled = rolled;
        if (Face is { } face) pose.Face = face;
        body!.Show(pose);
        body.EyesShut = untilBlink < BlinkSeconds;
    }
}
