using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>Farmer or kid in the barnyard, who carries out tasks such as fetching food and plays idle animations in between.</summary>
public sealed class GM_ComplexCharacter : ComplexCharacter, ITimeOutHandler
{
    public event Action<GM_ComplexCharacter>? OnHandleTapEvent;

    public bool CanDrag { get; set; } = true;

    public bool IsHoldingItem => isHoldingItem;

    public Item? HeldItem => FindHeldItem<Item>();

    static GM_Controller Barnyard => GM_Controller.Instance!;

    public override bool CanBeDragged => CanDrag;

    public override void OnTap(PointerEvent eventData) => OnHandleTapEvent?.Invoke(this);

    /// <summary>
    /// Cancels the character's current task and makes it walk to a position. Has no effect while the character is being dragged or falling.
    /// </summary>
    /// <param name="onArrived">Called one frame after the character arrives.</param>
    public void GoTo(Vector3 position, Action? onArrived = null)
    {
        if (CanWalk()) StartTask(Walk);

        IEnumerator<Wait> Walk(CharacterTask task)
        {
            yield return task.GoTo(position);
            if (onArrived is not null) NextFrame(onArrived);
        }
    }

    // Makes the character call the player and then wave. Called when the player has been idle. The wave comes second, because it has its
    // own greeting.
    public void HandleTimeOut() => After(Barnyard.PlayVO(AudioId.CharacterHey), Wave);

    public void Startle() => animator.SetTrigger("Freak");

    public void Wave()
    {
        if (Seat is null) TurnToCamera();
        WaveAtPlayer();
    }

    public void WaveAtCamera()
    {
        ExpressionChange(HumanExpression.Singing, seconds: 1);
        WaveAtPlayer();
    }

    public void Giggles()
    {
        Barnyard.PlayVO(AudioId.CharacterGiggles);
        animator.SetTrigger("Tickle");
    }

    public void Fart()
    {
        Barnyard.PlaySFX(AudioId.Fart);
        ExpressionChange(HumanExpression.EmbarrassedRed, seconds: 1);
        animator.SetTrigger("LoseBalance");
    }

    public void Wander(Vector3 targetPosition)
    {
        if (IsWalking()) return;
        ExpressionChange(HumanExpression.Screaming, seconds: 1);
        Barnyard.PlayVO(AudioId.Screaming);
        GoTo(targetPosition, TurnToCamera);
    }

    /// <summary>Makes the character jump onto a peg.</summary>
    /// <param name="callback">Called once the character is sitting on the peg.</param>
    public void JumpToPeg(BaseSnapPeg peg, Action callback) => Motions.HopOnto(peg, callback);

    public void SnapTo(BaseSnapPeg peg) => SitOn(peg);

    public override void AssignItem(IHoldable holdableItem)
    {
        base.AssignItem(holdableItem);
        (holdableItem as Item)?.PlaceAt(ItemHoldParent!);
    }

    protected override void HandleOnSnappedToPeg(BaseSnapPeg peg) => RequiredWalker.IsEnabled = false;

    protected override void HandleLandAudio() => Barnyard.PlaySFX(AudioId.DropCharacter);

    protected override void HandleBrickClickAudio() => Barnyard.PlaySFX(AudioId.BrickClick);

    protected override void HandleBrickUnclickAudio() => Barnyard.PlaySFX(AudioId.BrickUnclick);

    protected override void HandleFootStepAudio() => Barnyard.PlaySFX(AudioId.FootstepsGrass);

    void WaveAtPlayer() => WaveAt(Camera.GetCameraOf(this).Transform);
}
