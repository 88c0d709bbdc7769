namespace Mobbi.AnimalNurturing;

/// <summary>
/// Component with keyboard shortcuts for developers. Space hides the pet's current wish or shows another one, up and down make the pet
/// uncomfortable or nauseous, and A and R add and remove a heart. In staging builds, the digits select a wish.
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
