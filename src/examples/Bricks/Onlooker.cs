using Mobbi;

namespace Toybox.Examples;

/// <summary>Stands beside a building: it looks at what is carried about, cheers, and laughs when it is touched.</summary>
sealed class Onlooker : Component, IPointerClick
{
    public void Cheer() => this.Get<Animator>()!.SetTrigger("Celebrate");

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        this.Get<Animator>()!.SetTrigger("Laugh");
        Sound.PlayOnce("KidVO_Laugh", Transform);
    }

    protected override void OnUpdate()
    {
        Transform? carried = null;
        foreach (var finger in Pointers.Fingers)
            if (finger.Dragged.OrNone()?.Get<KiroBrick>() is { } brick) carried = brick.Transform;
        this.Get<Actor>()!.Watches = carried;
    }
}
