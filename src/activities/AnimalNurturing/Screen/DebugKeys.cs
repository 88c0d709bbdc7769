namespace Mobbi.AnimalNurturing;

/// <summary>
/// Keyboard shortcuts for debugging the pet's house. Space hides the pet's current wish or shows a new one, Up makes the pet uncomfortable,
/// Down makes it nauseous, A adds a heart, and R removes one. In staging builds, the number keys select a wish.
/// </summary>
sealed class DebugKeys : HouseComponent
{
    protected override void OnUpdate()
    {
        if (House.pet.petObject is null) return;
        if (Keyboard.WasPressed(Key.Space))
        {
            House.thoughtBubble.RevealThoughtBubble(0);
            House.lackOfCare.ResetTimer();
        }
        if (Keyboard.WasPressed(Key.Up)) House.expressions.Show(Expression.Uncomfortable);
        if (Keyboard.WasPressed(Key.Down)) House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        if (Keyboard.WasPressed(Key.A)) House.hearts.AddHeart();
        if (Keyboard.WasPressed(Key.R)) House.hearts.RemoveHeart();
        if (!MobbiGameLoader.IsStaging) return;
        foreach (var wish in Enum.GetValues<Wish>())
            if (Keyboard.WasPressed(Key.D0 + (int)wish)) House.thoughtBubble.ShowWish(wish);
    }
}
