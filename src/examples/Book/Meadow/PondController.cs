using Mobbi;

namespace Toybox.Examples;

/// <summary>The ducks swim after the boat, and hurry to where bread falls.</summary>
public sealed class PondController : PageController<PondController>
{
    public List<Duck> ducks = [];

    public Carried? boat;

    public Friend? grandmother;

    protected override void OnCreated()
    {
        base.OnCreated();
        boat!.OnDragBegin += (_, _) => Lead(boat.Transform);
        boat.OnDragEnd += (_, _) => CallAfter(4, () => Lead(boat.IsDragging ? boat.Transform : null));
        boat.OnTap += _ =>
        {
            boat.Object.Act("Wobble");
            Sound.Play("boat_horn", boat.Transform);
        };
        grandmother!.OnTap += _ => ThrowBread();
    }

    void Lead(Transform? leader) => ducks[0].leader = leader;

    void ThrowBread()
    {
        var spot = ducks[0].AnyPlace();
        var bread = new Toy { Name = "Bread", Model = Bread }.Make(Transform,
            Transform.PointFromWorld(grandmother!.Transform.Position + new Vector3(0, 2, -.5f)));
        bread.Transform.JumpTo(spot, 2.5f, .8f).WhenDone(() =>
        {
            this.Burst(Spray.Splash, spot);
            Sound.Play("splash_small", bread.Transform);
            foreach (var duck in ducks) duck.HurryTo(spot);
            CallAfter(3, bread.Destroy);
        });
    }

    static Model Bread { get; } = Model.Of(b =>
    {
        b.Paint = Palette.Straw.Mix(Palette.Carrot, .4f).Shine(.2f);
        b.Ball(default, new Vector3(.42f, .26f, .3f), 6);
    });
}
