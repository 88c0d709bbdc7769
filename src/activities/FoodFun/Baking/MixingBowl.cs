namespace Mobbi.FoodFun;

/// <summary>The bowl. It shows how far the batter has come, and passes a touch on to the stage that is in progress.</summary>
public sealed class MixingBowl : BakingComponent, IPointerDown
{
    public const float Radius = 2.3f;
    public const float Height = 2.3f;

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
    public Vector3 PositionFor(Ingredients ingredient)
    {
        var direction = Angle.Direction(137 * Game.ActiveIngredients.TakeWhile(other => other != ingredient).Count());
        return new(direction.X * .95f, 0, direction.Y * .7f + .2f);
    }

    /// <summary>Empty, clean, and back where the bake begins.</summary>
    public void Empty(Transform bowlGroup)
    {
        Transform.PlaceOn(bowlGroup);
        Object.IsActive = true;
        SetBowlRaycast(true);
        ShowMixed(0, flour);
        ShowRisen(0);
        batter.IsEnabled = false;
    }

    public void Fill(float progress)
    {
        batter.IsEnabled = true;
        batter.Transform.LocalPosition = new(0, 1.35f + .5f * progress, 0);
        batter.Transform.LocalScale = new(.85f + .14f * progress, 1, .85f + .14f * progress);
        Wobble();
    }

    /// <summary>The lumps go under, and all takes the colour of the cake.</summary>
    public void ShowMixed(float progress, Colour colour)
    {
        batter.Colour = flour.Mix(colour, progress);
        batter.Transform.LocalAngles = NewIngredient.LocalAngles = new(0, 2200 * progress, 0);
        NewIngredient.LocalScale = new(MathF.Max(1 - progress * progress, .001f));
    }

    public void ShowRisen(float progress) => batter.Transform.LocalScale = batter.Transform.LocalScale.With(y: 1 + 2.6f * progress);

    public void OnPointerDown(PointerEvent pointer)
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
    public Coroutine HopTo(Transform target, float seconds, Vector3 bow)
    {
        Game.PlayAudio(TimeToBakeController.AudioId.Item_Transition);
        Transform.Parent = target;
        var start = Transform.LocalPosition;
        var size = Transform.LocalScale;
        return Over(seconds,
            progress => Transform.SetLocal(start * (1 - progress) + bow * Curves.Arc(progress), Quaternion.Identity,
            Blend.Lerp(size, Vector3.One, 2 * progress)));
    }

    void Wobble() => look.PunchScale(new(.06f, -.08f, .06f), .45f, vibrato: 6);
}
