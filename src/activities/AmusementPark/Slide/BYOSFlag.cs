namespace Mobbi.AmusementPark;

/// <summary>A flag on a brick. It waves at a tap, once it stands on something.</summary>
sealed class BYOSFlag : Component, IPointerClick
{
    public KiroBrick flagBrick = null!;
    public Transform cloth = null!;

    bool isWaving;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!flagBrick.IsClicked || !flagBrick.Interactable) return;
        var game = BYOSlideSceneController.Instance;
        if (isWaving) return;
        isWaving = true;
        game.PlayAudio("item_tap_gliss");
        cloth.PunchRotation(new(0, 70, 0), 4, vibrato: 2).WhenDone(() => isWaving = false);
    }
}
