using Mobbi;

namespace Toybox.Examples;

/// <summary>Wood that is dropped near the fire burns; who sits there makes music.</summary>
public sealed class CampController : OutingController<CampController>
{
    const float Catches = 3;

    public Campfire? fire;

    public List<Carried> wood = [];

    public SceneObject? singer, listener;

    public Friend? bear;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var log in wood)
        {
            var home = log.Transform.Position;
            log.OnDragEnd += (_, _) => Drop(log, home);
            log.OnTap += _ =>
            {
                log.Object.Act("Wobble");
                Sound.Play("wood_knock", log.Transform);
            };
        }
        singer!.Get<Friend>()!.OnTap += _ => Play();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        Sound.Fire("campfire_burning_loop_start", fire!.Transform);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Sound.Fire("campfire_burning_loop_stop");
        singer!.Get<Animator>()!.SetBool("IsPlayingGuitar", false);
    }

    void Drop(Carried log, Vector3 home)
    {
        var way = log.Transform.Position - fire!.Transform.Position;
        if (new Vector2(way.X, way.Z).Length() > Catches) return;
        log.IsTouchable = false;
        Glides.Kill(log.Transform);
        log.Transform.JumpTo(fire.Transform.Position + new Vector3(0, .3f, 0), 1.6f, .5f).WhenDone(() =>
        {
            fire.Feed();
            bear!.Invite();
            log.Transform.ScaleTo(0, 1.2f);
            // There is always more in the forest.
            CallAfter(5, () =>
            {
                log.Transform.Position = home;
                log.Transform.ScaleTo(1, .5f).Eased(Ease.OutBack);
                log.IsTouchable = true;
            });
        });
    }

    void Play()
    {
        var animator = singer!.Get<Animator>()!;
        animator.SetBool("IsPlayingGuitar", true);
        Sound.PlayOnce("guitar_strum", singer.Transform);
        listener!.Get<Animator>()!.SetTrigger("Celebrate");
        CallAfter(4, () => animator.SetBool("IsPlayingGuitar", false));
    }
}
