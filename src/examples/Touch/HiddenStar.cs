using Mobbi;

namespace Toybox.Examples;

/// <summary>Hides somewhere and wants to be found. It goes once somebody has room for it; till then it only giggles.</summary>
public sealed class HiddenStar : AbstractTappable
{
    /// <summary>Asked whether the star may come.</summary>
    public Func<bool>? isWanted;

    public event Action? Found;

    /// <summary>Sits down in a new place.</summary>
    public void Hide(Transform place)
    {
        Transform.Hang(place, keepWorld: false);
        Transform.LocalPosition = default;
        Object.IsActive = IsTouchable = true;
    }

    public void Wobble() => Object.Act("Wobble");

    protected override void HandleTap()
    {
        if (isWanted?.Invoke() == false)
        {
            Sound.Play("sfx_default_star_ping", Transform);
            Wobble();
            return;
        }
        IsTouchable = false;
        Sound.Play("sfx_default_star_pop", Transform);
        Object.Act("Vanish");
        Run(Utils.DoAfter(.35f, () =>
        {
            Object.IsActive = false;
            Found?.Invoke();
        }));
    }
}
