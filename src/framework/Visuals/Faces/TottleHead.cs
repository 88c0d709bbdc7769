namespace Mobbi.Tottle;

/// <summary>Turns the head of a small figure to what is worth a look.</summary>
public class TottleHead : Component
{
    public Transform[] neckSegments = [];

    public Transform? ObjectOfInterest { get; set; }

    public virtual bool CanLookAround { get; set; } = true;

    public Transform HeadTransform => neckSegments.Length > 0 ? neckSegments[0] : Transform;

    public void SetTemporaryObjectOfInterest(Transform transform, float timeOut, bool overrideCurrent) { }

    public void ResetNeckRotations() { }

    public void SetFoodColors(Tint color1, Tint color2) { }

    /// <summary>Lets crumbs fly.</summary>
    public void TakeBite(int force) { }
}
