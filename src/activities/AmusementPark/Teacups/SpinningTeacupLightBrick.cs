namespace Mobbi.AmusementPark;

/// <summary>Button beside the teacup ride that makes a lamp and a star flash, in different colours each time.</summary>
sealed class SpinningTeacupLightBrick : FlashingStar, IPointerClick
{
    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    public override void TurnOn()
    {
        Game.PlayStarSound();
        base.TurnOn();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Game.PlayAudio(SpinningTeacupsSceneController.AudioId.Brick_Click);
    }

    public void OnPointerClick(PointerEvent pointer) => TurnOn();
}
