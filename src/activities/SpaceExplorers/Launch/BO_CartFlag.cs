namespace Mobbi.SpaceExplorers;

/// <summary>Flag on the cargo cart that flutters when tapped.</summary>
public sealed class BO_CartFlag : Component, IPointerClick
{
    const float wavingTime = 3;

    public BO_SceneController game = null!;

    Quaternion initialRotation;
    Tweener? waving;

    protected override void OnCreated() => initialRotation = Transform.LocalRotation;

    public void ResetFlag()
    {
        waving?.Kill();
        Transform.LocalRotation = initialRotation;
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (waving is { IsAlive: true }) return;
        Sound.Restart("sfx_cloth_flap", Transform);
        waving = Transform.PunchRotation(new(0, 70, 0), wavingTime, vibrato: 4, elasticity: 1);
    }
}
