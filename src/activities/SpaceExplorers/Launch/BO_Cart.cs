namespace Mobbi.SpaceExplorers;

/// <summary>Brings three things to the shuttle, one on each of its slots, and drives on when they are on board.</summary>
public sealed class BO_Cart : Component
{
    const float DriveTime = 3;

    public BO_SceneController game = null!;
    public BO_CartDriver cartDriver = null!;
    public BO_CartFlag flag = null!;
    public DraggableItem draggable = null!;

    /// <summary>For each slot the things of which one lies there.</summary>
    public BO_Cargo[][] cargoItems = [];

    Vector3 displayPosition;
    Tweener? drive;

    /// <summary>It stands before the shuttle, and things can be taken off it.</summary>
    public bool IsUnloading => draggable.CanDrag;

    IEnumerable<BO_Cargo> Items => cargoItems.SelectMany(static slot => slot);

    /// <summary>Gone, until it drives in.</summary>
    public void SetUp()
    {
        drive?.Kill();
        draggable.CancelDrag();
        // One that was just being loaded would keep the shuttle's peg.
        foreach (var item in Items) item.ResetItem();
        SetEnabled(false);
        Sound.Fire("Cart_Engine_Loop_Stop", Transform);
        Object.IsActive = false;
    }

    public void DriveIn()
    {
        game.ResetTimeout();
        Transform.Position = Camera.For(this).RightEdge(displayPosition, 2);
        foreach (var slot in cargoItems) Chance.Pick(slot).Object.IsActive = true;
        flag.ResetFlag();
        Object.IsActive = true;
        SetEnabled(false);
        Sound.Fire("Cart_Drive_In", Transform);
        Sound.Fire("Cart_Engine_Loop_Play", Transform);
        After(.8f, cartDriver.Cheer);
        drive = Transform.MoveTo(displayPosition, DriveTime).While(() => game.IsActiveScene).WhenDone(() =>
        {
            Sound.Fire("Cart_Horn", Transform);
            After(.5f, () =>
            {
                // Quick fingers have emptied it on its way.
                if (game.IsPropsLoaded) return;
                SetEnabled(true);
                Prompt();
                game.ResetTimeout();
            });
        });
    }

    public void DriveOut()
    {
        game.ResetTimeout();
        Sound.Fire("Cart_Horn", Transform);
        Sound.Fire("Cart_Drive_Out", Transform);
        After(.6f, cartDriver.Cheer);
        SetEnabled(false);
        draggable.CancelDrag();
        drive?.Kill();
        drive = Transform.MoveTo(Camera.For(this).LeftEdge(displayPosition, 11), DriveTime).Eased(Ease.InQuad)
            .While(() => game.IsActiveScene).WhenDone(() => Sound.Fire("Cart_Engine_Loop_Stop", Transform));
    }

    /// <summary>Invites the child.</summary>
    public void HandleTimeOut()
    {
        Prompt();
        cartDriver.SittingWave();
    }

    public void ClearItemSnapPegs()
    {
        foreach (var item in Items) item.ClearSnapPegs();
    }

    protected override void OnCreated()
    {
        displayPosition = Transform.Position;
        draggable.OnTap += _ => HandleTap();
        draggable.OnDragUpdate += (position, _, _) =>
        {
            drive?.Kill();
            Transform.Position = displayPosition with { X = Camera.For(this).ClampToView(position, 1).X };
        };
        draggable.OnDragEnd += _ => HandleDragEnd();
    }

    void Prompt()
    {
        Sound.Fire("Mobbi_Prompt", Transform);
        foreach (var item in Items)
            if (item.Object.IsActive) item.Signal();
    }

    void HandleTap()
    {
        if (Chance.Value > .5f) cartDriver.Dizzy();
        else cartDriver.Cheer();
    }

    // It rolls back to where it is unloaded.
    void HandleDragEnd()
    {
        float seconds = MathF.Abs(Transform.Position.X - displayPosition.X) * .25f;
        if (draggable.CanDrag) drive = Transform.MoveTo(displayPosition, seconds).While(() => game.IsActiveScene);
    }

    void SetEnabled(bool isEnabled)
    {
        draggable.CanDrag = isEnabled;
        foreach (var item in Items) item.draggable.CanDrag = isEnabled && item.IsWaiting;
    }
}
