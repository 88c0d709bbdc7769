namespace Mobbi.SchoolDays;

/// <summary>A field of the hopscotch. It says its number.</summary>
public sealed class BricksLocalizedNumbers_BELL : AbstractTappable
{
    public int number = -1;

    protected override void HandleTap()
    {
        SceneController_BELL.Instance.PlayNumberLocalizedSound(number);
        Tweening.Finish(Transform);
        Transform.JumpTo(Transform.Position, .25f, .3f);
    }
}
