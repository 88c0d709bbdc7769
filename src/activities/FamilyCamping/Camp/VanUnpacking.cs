using AudioId = Mobbi.FamilyCamping.CampingFunController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Unpacks the family's van at the camp, one object or person per tap. The luggage on the roof comes first. Then the player has to open the
/// van.
/// </summary>
sealed class VanUnpacking(CampingFunController camp)
{
    readonly Queue<ICampingFunSceneObject> sceneObjectsInVan = [];

    /// <summary>Whether the van has been completely unpacked.</summary>
    public bool IsDone => sceneObjectsInVan.Count == 0;

    bool IsNextOnRoof => sceneObjectsInVan.Count > CampingFunController.insideVanCount;

    CampingFunVan Van => camp.van;

    public void LoadVan()
    {
        foreach (var sceneObject in camp.sceneObjectGOs) sceneObjectsInVan.Enqueue(sceneObject.Require<ICampingFunSceneObject>());
    }

    /// <summary>
    /// Unpacks the next object or person. If the rest is inside the closed van, opens the van instead. Called when the player taps the van.
    /// </summary>
    public void Continue()
    {
        if (!IsNextOnRoof && !Van.IsOpen)
        {
            Van.OpenTop();
            return;
        }
        RemoveSceneObject();
        bool isRoofCleared = sceneObjectsInVan.Count == CampingFunController.insideVanCount;
        if (isRoofCleared) camp.AfterIfActive(2, CallFromVan);
    }

    /// <summary>Prompts the player to continue unpacking the van.</summary>
    public void ShowHint()
    {
        if (!IsNextOnRoof)
        {
            Van.SignalTimeout();
            return;
        }
        Van.PlayPromptAudio();
        sceneObjectsInVan.Peek().Signal();
    }

    void RemoveSceneObject()
    {
        camp.PlayVanSound(AudioId.JumpFromVan);
        sceneObjectsInVan.Dequeue().JumpFromVan(camp.personAndPropParent);
        if (IsDone) camp.RunCoroutine(CelebrateVanUnpacked());
    }

    /// <summary>Prompts the player to open the van: three people inside smile at the camera and call.</summary>
    void CallFromVan()
    {
        const int CallerCount = 3;
        if (Van.IsOpen) return;
        List<CampingFunHuman> callers = [.. camp.AllPeople];
        GameRandom.Shuffle(callers);
        foreach (var caller in callers.Take(CallerCount))
        {
            caller.SetTemporaryObjectOfInterest(Camera.GetCameraOf(camp).Transform, timeOut: 5, overrideCurrent: true);
            caller.SetExpression(1, HumanExpression.Happy);
            camp.PlayVanSound(AudioId.Wave);
        }
    }

    /// <summary>
    /// Coroutine that makes the family celebrate, and closes the empty van. The adults can then sit in the canoe, and a kid chases the
    /// ball.
    /// </summary>
    IEnumerator<Wait> CelebrateVanUnpacked()
    {
        Van.Celebrate();
        foreach (var person in camp.AllPeople) person.Celebrate(CampingFunHuman.TriggerTimeout);
        yield return Wait.Seconds(1);
        Van.CloseTop();
        camp.vanColliderSmall.IsEnabled = true;
        camp.vanColliderBig.IsEnabled = false;
        foreach (var parent in camp.parents) parent.AddSnapPegs(camp.canoePegs);
        var ball = camp.beachBall;
        camp.BallGame.GetNearestChild(ball.Transform.Position)?.ChaseBall(ball, CampingFunChild.DefaultKickChance);
    }
}
