using Mobbi;
using Toybox.Toys.Effects;

namespace Toybox.Examples;

/// <summary>
/// Each tap on the van makes it faster for a while. When it races, a rainbow streams behind it and the camera draws back.
/// </summary>
public sealed class RoadController : PageController<RoadController>
{
    // Units a second.
    const float Cruising = 5, Racing = 16, Fastest = 24, EachTap = 6, Slowing = 2.5f;

    public Friend van = null!;
    public ParallaxingRow land = null!;
    public RainbowTrail rainbow = null!;

    float wanted = Cruising, change;

    public bool IsRacing { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        van.OnTap += _ => wanted = MathF.Min(wanted + EachTap, Fastest);
    }

    protected override void OnUpdate()
    {
        wanted = MathF.Max(wanted - Slowing * Time.Delta, Cruising);
        land.Speed = Smooth.Damp(land.Speed, wanted, ref change, .3f);
        van.Get<Animator>()?.RollOn(land.Speed * Time.Delta);
        if (land.Speed > Racing != IsRacing) Race(!IsRacing);
    }

    void Race(bool isRacing)
    {
        IsRacing = isRacing;
        var camera = Visit.Of(this).Camera;
        camera.MoveTo(camera.Rest.DrawnBack(isRacing ? 3 : 0));
        if (!isRacing)
        {
            rainbow.Hide(1);
            return;
        }
        rainbow.Show(.6f, wave: .1f);
        Sound.Play("vo_character_laugh", van.Transform);
    }
}
