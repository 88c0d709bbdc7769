namespace Mobbi.FoodFun;

/// <summary>Hops above the bowl, and cracks there at the next tap. Dropped over the bowl, it needs no second one.</summary>
public sealed class EggIngredient : Ingredients
{
    const float CrackTime = 1.45f;

    /// <summary>The halves of its shell, hinged at the top, and what falls out.⧉3</summary>
    public Transform left = null!;
    public Transform right = null!;
    public Transform yolk = null!;

    /// <summary>It cracks right above the middle, not beside it where jugs are tipped.</summary>
    static Vector3 CrackOffset => new(Bowl.X - Game.TippingPoint.Position.X, 0, 0);

    public override void AddIngredeint()
    {
        if (IsDragging || IsInsideBowl) return;
        if (IsWaiting) CrackEgg();
        else if (IsInEmptyPosition)
        {
            ScaleUp(1.25f);
            Move(MoveToCrackPoint(null));
        }
    }

    protected override void AddToBowl()
    {
        IsInsideBowl = true;
        ScaleUp(1.25f);
        Move(MoveToCrackPoint(CrackEgg));
    }

    protected override void Arrive()
    {
        right.Object.IsActive = false;
        left.Object.IsActive = false;
        yolk.Object.IsActive = true;
        yolk.SetLocal(default, Quaternion.Identity, new(1.5f, .9f, 1.5f));
        base.Arrive();
    }

    IEnumerator<Wait> MoveToCrackPoint(Action? arrived) => HopToTippingPoint(CrackOffset, arrived);

    void CrackEgg()
    {
        IsInsideBowl = true;
        Game.PlayAudio(TimeToBakeController.AudioId.Ingredient_crack_egg);
        yolk.Object.IsActive = true;
        var above = Transform.Position;
        var into = Game.mixingBowl.NewIngredient.PointToWorld(Game.mixingBowl.PositionFor(this));
        Move(Wait.Over(CrackTime, progress =>
        {
            float time = progress * CrackTime;
            float open = Curves.Keys(time, .15f, 0, .5f, 1.1f, .65f, 1);
            float fall = Math.Clamp((time - .55f) / .55f, 0, 1);
            Transform.Position = above.Add(y: -.3f * Curves.Arc(time, 0, .2f));
            left.LocalAngles = new(0, 0, -50 * open);
            right.LocalAngles = new(0, 0, 50 * open);
            left.LocalScale = right.LocalScale = new(Curves.Keys(time, 1.1f, 1, CrackTime, 0));
            yolk.Position = Vector3.Lerp(above, into, fall * fall);
            yolk.LocalScale = new(.8f, .8f + .5f * Curves.Arc(time, .4f, 1.1f), .8f);
        }, () => HideIngredient()));
    }
}
