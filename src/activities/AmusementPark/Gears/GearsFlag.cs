namespace Mobbi.AmusementPark;

/// <summary>Flag beside the train track that flutters when tapped.</summary>
sealed class GearsFlag : Component, IPointerClick
{
    bool isInteractable = true;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isInteractable) return;
        isInteractable = false;
        CallAfter(1.35f, () => isInteractable = true);
        RunCoroutine(Flutter());
        GearsPuzzleController.Instance.PlayAudio(GearsPuzzleController.AudioID.Item_Appear);
    }

    IEnumerator<Wait> Flutter()
    {
        yield return SwingOnce(-16);
        yield return SwingOnce(-8);
    }

    Wait SwingOnce(float degrees) =>
        Over(.3f, progress => Transform.LocalEulerAngles = new(0, 0, degrees * MathF.Sin(2 * MathF.PI * progress)));
}
