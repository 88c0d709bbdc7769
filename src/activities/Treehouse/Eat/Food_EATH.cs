using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Something to eat. It also comes down the slide.</summary>
public sealed class Food_EATH : BaseProp
{
    const float Sliding = 1;

    /// <summary>Rolls down a path; nobody takes it on its way.</summary>
    public void SlideFood(WayPath path, Action onComplete)
    {
        Detach();
        IsTouchable = false;
        Sound.PlayOnce(SFX.th_mobbi_playground_slide, Transform);
        Over(Sliding, share =>
        {
            Transform.Position = path.GetPoint(share);
            Transform.Rotation = Angle.Turn(0, 0, -720 * share);
        }, () =>
        {
            IsTouchable = true;
            onComplete();
        });
    }
}
