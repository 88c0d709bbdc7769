namespace Mobbi.AmusementPark;

/// <summary>Flag on a brick. Waves when tapped, if the brick is attached to the building.</summary>
sealed class BYOSFlag : Component, IPointerClick
{
    public KiroBrick flagBrick = null!;
    public Transform cloth = null!;

    bool isWaving;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!flagBrick.IsClicked || !flagBrick.Interactable || isWaving) return;
        isWaving = true;
        BYOSlideSceneController.Instance.PlayAudio("item_tap_gliss");
        cloth.PunchRotation(new(0, 70, 0), seconds: 4, vibrato: 2).WhenDone(() => isWaving = false);
    }
}
