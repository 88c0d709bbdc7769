namespace Toybox.Examples;

/// <summary>Gallery page of animal animations: reactions to touch, feelings and tricks.</summary>
sealed class TricksPage : MovesPage
{
    protected override void ShowClips()
    {
        Toy[] animals = [Toy.Animal("dog"), Toy.Animal("pig")];
        foreach (var (i, clip) in AnimalTricks.All.Index()) Show(animals[i % animals.Length], clip, yaw: 125, size: .8f);
        Show(Toy.Animal("cow"), AnimalTricks.Sitting, name: "Sitting: cow", yaw: 110, size: .65f);
        Show(Toy.Animal("horse"), AnimalTricks.Begging, name: "Begging: horse", yaw: 115, size: .6f);
        Show(Toy.Animal("sheep"), AnimalMoodClips.Drowsy, name: "Drowsy: sheep", yaw: 150, size: .8f);
        foreach (var clip in (Clip[])[AnimalTricks.Sitting, AnimalMoodClips.Startled, AnimalTricks.Gobbling, AnimalTricks.Begging])
            Show(Toy.Animal("chicken"), clip, clip.Name + ": hen", yaw: 130);
    }
}
