namespace Mobbi.AnimalNurturing;

/// <summary>
/// For whoever tries the house out: space hides the wish or brings another, up and down make the pet uneasy or sick, A and R add and remove
/// a heart. In staging builds the digits choose a wish.
/// </summary>
sealed class DeveloperKeys : HousePart
{
    protected override void OnUpdate()
    {
        if (House.pet.petObject is null) return;
        if (Keys.WentDown(Key.Space))
        {
            House.thoughts.RevealThoughtBubble(0);
            House.lackOfCare.ResetTimer();
        }
        if (Keys.WentDown(Key.Up)) House.expressions.Show(Expression.Uncomfortable);
        if (Keys.WentDown(Key.Down)) House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        if (Keys.WentDown(Key.A)) House.hearts.AddHeart();
        if (Keys.WentDown(Key.R)) House.hearts.RemoveHeart();
        if (!MobbiGameLoader.IsStaging) return;
        foreach (var wish in Enum.GetValues<Wish>())
            if (Keys.WentDown(Key.D0 + (int)wish)) House.thoughts.ThinkOf(wish);
    }
}
