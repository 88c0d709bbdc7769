namespace Mobbi.AmusementPark;

/// <summary>Flag that flutters when tapped.</summary>
sealed class GearsFlag : Component, IPointerClick
{
    bool isInteractable = true;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isInteractable) return;
        isInteractable = false;
        CallAfter(1.35f, () => isInteractable = true);
        RunCoroutine(Wobble());
        GearsPuzzleController.Instance.PlayAudio(GearsPuzzleController.AudioID.Item_Appear);
    }

    IEnumerator<Wait> Wobble()
    {
        foreach (float swing in (float[])[-16, -8])
            yield return Over(.3f, progress => Transform.LocalEulerAngles = new(0, 0, swing * MathF.Sin(2 * MathF.PI * progress)));
    }
}
