namespace Mobbi.FoodFun;

/// <summary>Mixing bowl of the baking game. Shows the state of the batter, and forwards taps to the current baking step.</summary>
public sealed class MixingBowl : BakingComponent, IPointerDown
{
    /// <summary>Total rotation of the batter during mixing, in degrees.</summary>
    const float MixingDegrees = 2200;

    public const float Radius = 2.3f;
    public const float Height = 2.3f;

    /// <summary>
    /// Golden angle in degrees. Successive ingredients are placed this far apart around the bowl, so that no two end up in the same
    /// position.
    /// </summary>
    const int SpotAngle = 137;

    static readonly Colour flour = new(0xFFF4DC);

    /// <summary>Centre of the bowl's opening.</summary>
    public Transform mouth = null!;

    /// <summary>Parent transform of the ingredients in the bowl.</summary>
    public Transform NewIngredient = null!;

    public ModelRenderer batter = null!;

    /// <summary>Visible part of the bowl, which wobbles when touched.</summary>
    public Transform look = null!;

    public Collider bowlRaycastImage = null!;

    public void SetBowlRaycast(bool value) => bowlRaycastImage.IsEnabled = value;

    /// <summary>Places an ingredient in its position in the bowl.</summary>
    public void AddIngredient(Ingredients ingredient)
    {
        ingredient.Transform.Parent = NewIngredient;
        ingredient.Transform.SetLocalTransform(GetPosition(ingredient), Angle.Euler(0, 0, -15), new(.75f));
    }

    /// <summary>Returns the world position of an ingredient in the bowl.</summary>
    public Vector3 GetWorldPosition(Ingredients ingredient) => NewIngredient.PointToWorld(GetPosition(ingredient));

    /// <summary>Returns the local position of an ingredient in the bowl. Each ingredient has its own position around the centre.</summary>
    public Vector3 GetPosition(Ingredients ingredient)
    {
        // The ingredients form an ellipse on the surface, slightly behind the centre.
        const float EllipseWidth = .95f, EllipseDepth = .7f, EllipseZ = .2f;
        int index = Game.ActiveIngredients.TakeWhile(other => other != ingredient).Count();
        var direction = Angle.Direction(SpotAngle * index);
        return new(direction.X * EllipseWidth, 0, direction.Y * EllipseDepth + EllipseZ);
    }

    /// <summary>
    /// Returns the offset from the centre of the bowl's opening to the pointer, projected onto the vertical plane through the centre. Null
    /// if the pointer's ray misses the plane.
    /// </summary>
    public Vector2? GetOffsetFromMouth(PointerEvent pointer)
    {
        var point = DragPlane.CreateThrough(mouth.Position).GetPointUnder(pointer, Camera.Main);
        return (point - mouth.Position)?.AsVector2();
    }

    /// <summary>Returns whether a point is above or inside the bowl.</summary>
    /// <param name="offsetFromMouth">Offset from the centre of the bowl's opening to the point.</param>
    public static bool IsOver(Vector2 offsetFromMouth) => offsetFromMouth.Y > -Height && MathF.Abs(offsetFromMouth.X) < Radius;

    /// <summary>Empties and cleans the bowl, and returns it to its original parent.</summary>
    public void ResetIn(Transform bowlGroup)
    {
        Transform.AttachTo(bowlGroup);
        Object.IsActive = true;
        SetBowlRaycast(true);
        SetMixingProgress(0, flour);
        SetRisingProgress(0);
        batter.IsEnabled = false;
    }

    /// <summary>Sets the visible fill level of the bowl.</summary>
    /// <param name="progress">Fill level from 0 to 1.</param>
    public void SetFillLevel(float progress)
    {
        batter.IsEnabled = true;
        float width = .85f + .14f * progress;
        batter.Transform.LocalPosition = new(0, 1.35f + .5f * progress, 0);
        batter.Transform.LocalScale = new(width, 1, width);
        Wobble();
    }

    void Wobble() => look.PunchScale(new(.06f, -.08f, .06f), seconds: .45f, vibrato: 6);

    /// <summary>
    /// Shows how well the batter is mixed. As mixing progresses, the lumps sink and the batter takes on the colour of the cake.
    /// </summary>
    /// <param name="progress">Mixing progress from 0 to 1.</param>
    public void SetMixingProgress(float progress, Colour colour)
    {
        batter.Colour = flour.Mix(colour, progress);
        Vector3 rotation = new(0, MixingDegrees * progress, 0);
        NewIngredient.LocalEulerAngles = rotation;
        batter.Transform.LocalEulerAngles = rotation;
        NewIngredient.LocalScale = new(MathF.Max(1 - progress * progress, .001f));
    }

    /// <summary>Shows how far the cake has risen in the oven.</summary>
    /// <param name="progress">Baking progress from 0 to 1.</param>
    public void SetRisingProgress(float progress) => batter.Transform.LocalScale = batter.Transform.LocalScale.With(y: 1 + 2.6f * progress);

    public void OnPointerDown(PointerEvent pointer)
    {
        Game.ResetTimeout();
        Wobble();
        Sound.Restart("sfx_tin_pot", Transform);
        if (!Game.IsAllIngredientsAdded) Game.AddActiveIngredient();
        else if (!Game.mixerController.IsMixingComplete) Game.mixerController.CallMixing();
        else Game.ovenController.CallMoveBowlIntoOven();
    }

    /// <summary>Makes the bowl hop to a new parent transform.</summary>
    /// <param name="arc">Peak offset from the straight path, halfway through the hop.</param>
    public Coroutine HopTo(Transform parent, float seconds, Vector3 arc)
    {
        Game.PlayAudio(TimeToBakeController.AudioId.Item_Transition);
        Transform.Parent = parent;
        var start = Transform.LocalPosition;
        var size = Transform.LocalScale;
        return Over(seconds, progress =>
        {
            var position = start * (1 - progress) + arc * Curves.Arc(progress);
            Transform.SetLocalTransform(position, Quaternion.Identity, Blend.Lerp(size, Vector3.One, 2 * progress));
        });
    }
}
