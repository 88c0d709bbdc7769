namespace Mobbi.UnderTheSea;

/// <summary>
/// School of four to six tropical fish that visits the photo scene. If the player taps all of them within a few seconds, they dance in a
/// ring.
/// </summary>
public sealed class TropicalFishSchoolCameo : Component, ISnapHappyCameo
{
    /// <summary>Time that the player has to tap every fish in the school to make them dance, in seconds.</summary>
    const float TapMemoryTime = 5;

    /// <summary>Parent of the fish's places in the ring dance. Rotates during the dance.</summary>
    public Transform fishCirclePoints = null!;

    /// <summary>Centre of the school's swimming area. Fish that get too close to the surface or the sea floor return here.</summary>
    public Transform avoidFloorLevel = null!;

    /// <summary>Waypoints that the fish in the school swim between.</summary>
    public Transform[] posiitons = [];

    public SceneObject tropicalFishGo = null!;
    public SoundSource aSource = null!;
    public SoundClip fishCirclingClip = Sound.GetClip("harp_gliss");

    readonly List<TropicalFishCameo> clickedFish = [];

    /// <summary>Whether the school is still making its entrance. False once a fish has reached the centre of its area.</summary>
    public bool IsFirstEntrance { get; set; }

    public List<TropicalFishCameo> School { get; } = [];

    public bool IsCircling { get; private set; }

    public Transform? FirstFish => School.FirstOrDefault()?.Transform;

    public bool CanExit => !IsCircling && School.TrueForAll(static fish => !fish.IsDragged);

    public SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.TropicalFish;

    public void Init(Colour[] colours, Vector3 startPosition, bool nextCameo)
    {
        ClearSchool();
        IsFirstEntrance = true;
        foreach (int colourIndex in RandomExtension.GetRandomNumbers(GameRandom.Range(4, 7), colours.Length, allowRepeat: false))
        {
            int index = School.Count;
            var offset = new Vector3(GetRandomOffset(), GetRandomOffset(), GetRandomOffset()) * index;
            var circlePosition = fishCirclePoints.Children[index].Position + offset with { Y = 0 };
            AddFish(colourIndex, nextCameo ? startPosition + offset : circlePosition);
        }

        static float GetRandomOffset() => GameRandom.Range(-.3f, .3f);
    }

    public void Exit(SnapHappySeaController.Direction direction)
    {
        foreach (var fish in School) fish.Exit(direction);
        ClearSchool();
    }

    public void Destroy()
    {
        foreach (var fish in School) fish.Object.Destroy();
        ClearSchool();
    }

    public void ForceExit()
    {
        foreach (var fish in School) fish.ForceExit();
    }

    public void ClickFish(TropicalFishCameo fish)
    {
        if (clickedFish.Contains(fish)) return;
        clickedFish.Add(fish);
        if (clickedFish.Count == School.Count) RunCoroutine(CircleFollowCoroutine());
        After(TapMemoryTime, () => clickedFish.Remove(fish));
    }

    public void FishDragged(TropicalFishCameo activeFish)
    {
        foreach (var fish in School)
        {
            if (!fish.IsDragged) fish.DragFollow(activeFish.Transform);
        }
    }

    public void FishEndDragged()
    {
        foreach (var fish in School) fish.StartSwimming();
    }

    void AddFish(int colourIndex, Vector3 position)
    {
        var fish = tropicalFishGo.Copy(position: position, isActive: true).Require<TropicalFishCameo>();
        fish.Init(this, index: School.Count, colourIndex);
        School.Add(fish);
    }

    /// <summary>Resets the school: clears its lists of fish and cancels the dance.</summary>
    void ClearSchool()
    {
        StopCoroutines();
        School.Clear();
        clickedFish.Clear();
        IsFirstEntrance = false;
        IsCircling = false;
    }

    IEnumerator<Wait> CircleFollowCoroutine()
    {
        const float DanceSeconds = 3.4f;
        const float DegreesPerFrame = 2;
        IsCircling = true;
        foreach (var fish in School) fish.FollowCirclePoint();
        yield return Wait.Seconds(1.1f);
        aSource.PlayOneShot(fishCirclingClip);
        yield return Wait.Seconds(.4f);
        yield return Over(DanceSeconds, _ => fishCirclePoints.Rotate(x: -DegreesPerFrame));
        IsCircling = false;
        clickedFish.Clear();
    }
}
