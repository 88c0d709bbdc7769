namespace Mobbi.FoodFun;

/// <summary>The bowl. It shows how far the batter has come, and passes a touch on to the stage that is in progress.</summary>
public sealed class MixingBowl : BakingPiece, IPointerDown
{
    public const float Radius = 2.3f, High = 2.3f;

    static readonly Colour flour = new(0xFFF4DC);

    /// <summary>The middle of its opening.</summary>
    public Transform mouth = null!;

    /// <summary>What lies in it hangs here.</summary>
    public Transform NewIngredient = null!;

    public ModelRenderer batter = null!;

    /// <summary>All of it, which wobbles at a touch.</summary>
    public Transform look = null!;

    public Collider bowlRaycastImage = null!;

    public void SetBowlRaycast(bool value) => bowlRaycastImage.IsEnabled = value;

    /// <summary>Each has its own spot, around the middle.</summary>
    public Vector3 PlaceFor(Ingredients ingredient)
    {
        var way = Angle.Direction(137 * Game.ActiveIngredients.TakeWhile(other => other != ingredient).Count());
        return new(way.X * .95f, 0, way.Y * .7f + .2f);
    }

    /// <summary>Empty, clean, and back where the bake begins.</summary>
    public void Empty(Transform bowlGroup)
    {
        Transform.PutOn(bowlGroup);
        Object.IsActive = true;
        SetBowlRaycast(true);
        ShowMixed(0, flour);
        ShowRisen(0);
        batter.IsEnabled = false;
    }

    public void Fill(float share)
    {
        batter.IsEnabled = true;
        batter.Transform.LocalPosition = new(0, 1.35f + .5f * share, 0);
        batter.Transform.LocalScale = new(.85f + .14f * share, 1, .85f + .14f * share);
        Wobble();
    }

    /// <summary>The lumps go under, and all takes the colour of the cake.</summary>
    public void ShowMixed(float share, Colour colour)
    {
        batter.Colour = flour.Mix(colour, share);
        batter.Transform.LocalAngles = NewIngredient.LocalAngles = new(0, 2200 * share, 0);
        NewIngredient.LocalScale = new(MathF.Max(1 - share * share, .001f));
    }

    public void ShowRisen(float share) => batter.Transform.LocalScale = batter.Transform.LocalScale.With(y: 1 + 2.6f * share);

    public void OnPointerDown(PointerEvent finger)
    {
        Game.ResetTimeout();
        Wobble();
        Sound.Restart("sfx_tin_pot", Transform);
        if (!Game.IsAllIngredientsAdded) Game.AddActiveIngredient();
        else if (!Game.mixerController.IsMixingComplete) Game.mixerController.CallMixing();
        else Game.ovenController.CallMoveBowlIntoOven();
    }

    /// <summary>Hops onto a spot, and hangs on that from now on.</summary>
    /// <param name="bow">How far from the straight way it is in the middle.</param>
    public Coroutine HopTo(Transform spot, float seconds, Vector3 bow)
    {
        Game.PlayAudio(TimeToBakeController.AudioId.Item_Transition);
        Transform.Parent = spot;
        var (start, size) = (Transform.LocalPosition, Transform.LocalScale);
        return Over(seconds,
            share => Transform.SetLocal(start * (1 - share) + bow * Curves.Arc(share), Quaternion.Identity,
            Blend.Lerp(size, Vector3.One, 2 * share)));
    }

    void Wobble() => look.PunchScale(new(.06f, -.08f, .06f), .45f, vibrato: 6);
}
