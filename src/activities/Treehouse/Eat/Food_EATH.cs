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
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide, Transform);
        // Rolled about its foot, it would sink into the slide.
        var centre = this.Require<Collider>().Bounds.Centre - Transform.Position;
        Over(Sliding, progress =>
        {
            var rotation = Angle.Euler(0, 0, -720 * progress);
            // It lies before the door, and the path begins behind that.
            Transform.SetPose(path.GetPoint(float.Lerp(.33f, 1, progress)) + centre - Vector3.Transform(centre, rotation), rotation);
        }, () =>
        {
            IsTouchable = true;
            onComplete();
        });
    }
}
