namespace Mobbi.PlayHouse;

/// <summary>A place in the kitchen that holds one food, and that people walk to in order to bring or fetch it.</summary>
class KitchenActivity : Component, IFoodPlace, IPointerClick
{
    public KitchenController room = null!;

    /// <summary>Where somebody stands to use it.</summary>
    public Transform floorMark = null!;

    public Transform foodItemSnapParent = null!;

    /// <summary>Children may fetch food here.</summary>
    public bool IsExecutableByChild = true;

    /// <summary>It makes food ready to serve.</summary>
    public bool IsProcessingFood;

    public FoodItem[] respawningFoodPrefabs = [];

    /// <summary>New food comes by itself when the old has been taken.</summary>
    public bool IsRespawningFood;

    /// <summary>Seconds until it does.</summary>
    public float respawnDelay = 8;

    public Area activeInArea;
    public SoundSource aSource = null!;

    int respawnPointer;

    public virtual Transform FloorMark => floorMark;

    /// <summary>Added to the square of its distance when people choose where to go.</summary>
    public virtual float DistancePenalty => 0;

    public Transform FoodSpot => foodItemSnapParent;

    public FoodItem? Food => foodItemSnapParent.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public bool IsInActiveArea => activeInArea == Area.Both || activeInArea == room.ActiveArea;

    public void OnPointerClick(PointerEvent pointer) => OnTap();

    public virtual void OnTap() => CallNearest(mayChildrenFetch: true);

    public virtual void CharacterReachedActivityFloorMark(KitchenCharacter character)
    {
        if (character.Food is { } brought && Food is null)
        {
            AssignItem(brought);
            character.ReleaseItem();
        }
        else if (character.Food is null && Food is { IsDragged: false } fetched)
        {
            character.Take(fetched);
            ItemTaken(fetched);
            character.StepBackWithItem();
        }
    }

    /// <summary>What lay there before is gone.</summary>
    public virtual void AssignItem(FoodItem food)
    {
        Food?.Discard();
        food.LayOn(foodItemSnapParent, food.PickRefTransform(this));
    }

    public virtual void ItemTaken(FoodItem food)
    {
        if (IsRespawningFood) RespawnFood();
    }

    public void RespawnFood() => After(respawnDelay, SpawnFood);

    public virtual void FoodHoveredOver() { }

    public virtual void FoodHoveredAway() { }

    public virtual void DraggedItemSnappedAway(FoodItem food) { }

    void IFoodPlace.HandleSnappedAway(DraggableFood food) => DraggedItemSnappedAway((FoodItem)food);

    void IFoodPlace.HandleHoveredOver() => FoodHoveredOver();

    void IFoodPlace.HandleHoveredAway() => FoodHoveredAway();

    void IFoodPlace.Take(DraggableFood food) => AssignItem((FoodItem)food);

    /// <summary>The nearest one who can bring food, or fetch what is here.</summary>
    protected void CallNearest(bool mayChildrenFetch) => (Food is null
        ? room.GetClosestCharacterWithItemInHands(floorMark.Position, includeChildren: true)
        : room.GetClosestCharacterWithFreeHands(floorMark.Position, mayChildrenFetch))?.GoToActivity(this);

    /// <summary>Each template comes once before any comes again.</summary>
    protected void SpawnFood()
    {
        if (Food is not null) return;
        if (respawnPointer == 0) Chance.Shuffle(respawningFoodPrefabs);
        var template = respawningFoodPrefabs[respawnPointer];
        respawnPointer = (respawnPointer + 1) % respawningFoodPrefabs.Length;
        AssignItem(template.Object.Copy(isActive: true).Require<FoodItem>());
    }
}
