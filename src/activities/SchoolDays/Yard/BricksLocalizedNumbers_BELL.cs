namespace Mobbi.SchoolDays;

/// <summary>Hopscotch square that speaks its number when tapped.</summary>
public sealed class BricksLocalizedNumbers_BELL : AbstractTappable
{
    /// <summary>Number of the hopscotch square, from 1 to 10.</summary>
    public int number = -1;

    protected override void HandleTap()
    {
        SceneController_BELL.Instance.PlayNumberLocalizedSound(number);
        Tweening.CompleteNow(Transform);
        Transform.JumpTo(Transform.Position, height: .25f, seconds: .3f);
    }
}
