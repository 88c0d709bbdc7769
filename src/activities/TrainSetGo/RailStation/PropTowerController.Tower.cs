using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// How the tower sways, hops and comes down.
public partial class PropTowerController
{
    // Degrees: how the lowest piece stands on the platform, and how much further each is turned than the one below.
    const float GroundYaw = 215, Twist = 5;

    // Forth and back, and from side to side: degrees at most, and rounds a second.
    const float NodAngle = 20, LeanAngle = 18, NodPace = .26f, LeanPace = .14f;

    const float HopSeconds = .4f, HopDelay = .05f;

    bool isTimeout;

    /// <summary>A hop runs up the tower, to catch the eye. It goes on swaying meanwhile.</summary>
    public void HandleTimeouts()
    {
        if (!isTowerDropped || isTimeout) return;
        for (int i = 0; i < currentProps.Count; i++) currentProps[i].Run(TimeoutPropCoroutine(currentProps[i], i * HopDelay));
    }

    // Each turns on the lid of the one below, so that the sways add up.
    IEnumerator<Wait> WobblePropCoroutine(WobblingTowerProp piece)
    {
        float share = piece == currentProps[0] ? 0 : .85f - .75f * Loftiness(piece);
        for (float nod = 0, lean = 0; currentProps.Contains(piece); nod += Time.Delta * NodPace, lean += Time.Delta * LeanPace)
        {
            (nod, lean) = (nod % 1, lean % 1);
            piece.Transform.LocalAngles = new(wobbleCurve.At(nod) * NodAngle * share, piece.Transform.Parent is null ? GroundYaw : Twist,
                wobbleCurve.At(lean) * LeanAngle * share);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> TimeoutPropCoroutine(WobblingTowerProp piece, float delay)
    {
        float height = piece == currentProps[0] ? .05f : .18f + .72f * Loftiness(piece);
        var atRest = piece.Transform.LocalPosition;
        isTimeout = true;
        try
        {
            yield return Wait.Seconds(delay);
            yield return Over(HopSeconds, share => piece.Transform.LocalPosition = atRest.Add(y: Utils.Sine(share, 1, height)),
                asLongAs: () => currentProps.Contains(piece));
            if (currentProps.Contains(piece)) piece.Transform.LocalPosition = atRest;
        }
        finally { isTimeout = false; }
    }

    // Its height in those of the lowest piece, from 0 to 1. That one may stand on the very ground.
    float Loftiness(WobblingTowerProp piece) =>
        Math.Clamp(piece.Transform.Position.Y / MathF.Max(currentProps[0].Transform.Position.Y, .01f), 0, 1);

    void Listen(WobblingTowerProp piece)
    {
        piece.OnTap += HandleObjectTapped;
        piece.OnDetached += HandlePropDetached;
        piece.OnDragBegin += HandlePropDragged;
        piece.OnAttached += HandlePropAttached;
    }

    static void HandlePropAttached(IAttachable item, AttachPoint point) => PlaySoundOnTransform(SFX.rem_brick_click, point.Transform);

    void HandlePropDetached(IAttachable item, AttachPoint point)
    {
        if (isTowerDropped) RemoveFromTower((WobblingTowerProp)item);
    }

    void HandlePropDragged(ITouchable touchable, PointerEvent eventData) => RemoveFromTower((WobblingTowerProp)touchable);

    // With all that stands on it, the highest first.
    void RemoveFromTower(WobblingTowerProp piece)
    {
        piece.OnDetached -= HandlePropDetached;
        piece.OnDragBegin -= HandlePropDragged;
        if (!currentProps.Remove(piece)) return;
        if (piece.TowerAttachPoint.Attached is WobblingTowerProp above) RemoveFromTower(above);
        piece.Detach();
        piece.Fall();
    }

    void SendHome(WobblingTowerProp piece)
    {
        piece.OnTap -= HandleObjectTapped;
        piece.OnDetached -= HandlePropDetached;
        piece.OnDragBegin -= HandlePropDragged;
        piece.OnAttached -= HandlePropAttached;
        piece.OnReturnedToOriginalPosition += HandlePropReturnedToOriginalPosition;
        piece.Reset();
    }

    void HandlePropReturnedToOriginalPosition(IAttachable item) => DestroyProp((WobblingTowerProp)item);

    void DestroyProp(WobblingTowerProp piece)
    {
        allProps.Remove(piece);
        piece.Object.Destroy();
    }
}
