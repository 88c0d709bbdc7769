namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for interruptions of the worker at the train wash: the player drags him or his tool away, or the train leaves.</summary>
public class InterruptedWashJobTests
{
    public enum Job { Fetch, Scrub, Spray, Plug }

    public enum Interruption { WorkerTaken, ToolTaken, TrainLeaves }

    // Test cases: all combinations of job and interruption, except taking the water gun while it sprays, which has its own test.
    public static IEnumerable<TheoryDataRow<Job, Interruption>> InterruptedJobs =>
        from job in Enum.GetValues<Job>()
        from interruption in Enum.GetValues<Interruption>()
        where (job, interruption) != (Job.Spray, Interruption.ToolTaken)
        select new TheoryDataRow<Job, Interruption>(job, interruption);

    [Theory]
    [MemberData(nameof(InterruptedJobs))]
    public void After_an_interrupted_job_the_worker_and_the_tool_are_ready_for_the_next(Job job, Interruption interruption)
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var wash = playthrough.Wash;
        var worker = playthrough.Worker;
        WashTool tool = job switch { Job.Spray => wash.waterGun, Job.Plug => wash.charger, _ => wash.brush };
        var home = tool.Transform.Position;
        StartJob(playthrough, job, tool);
        // While the worker scrubs, neither he nor the brush can be touched, so only the departure of the train can interrupt him.
        if (job == Job.Scrub && interruption == Interruption.TrainLeaves) play.WaitUntil(() => !worker.IsTouchable);
        Assert.True(worker.IsBusy);

        Interrupt(playthrough, tool, interruption);
        play.Wait(1);
        playthrough.WaitForWorker();

        Assert.True(worker.IsTouchable);
        Assert.True(tool.IsTouchable);
        Assert.False(wash.waterGun.waterStream.IsActive);
        Assert.False(wash.chargeStation.IsCharging);
        bool isFetchingCancelled = job == Job.Fetch && interruption == Interruption.WorkerTaken;
        if (isFetchingCancelled) Assert.False(worker.IsHoldingProp);
        play.WaitUntil(() => !tool.IsAttached && Vector3.Distance(home, tool.Transform.Position) < .01f, timeout: 2);
        playthrough.Fetch(tool);
    }

    static void StartJob(WashPlaythrough playthrough, Job job, WashTool tool)
    {
        if (job == Job.Fetch)
        {
            StartFetching(playthrough, tool);
            return;
        }
        StartUsing(playthrough, tool);
        if (job == Job.Spray) playthrough.Play.WaitUntil(() => playthrough.Wash.waterGun.waterStream.IsActive);
    }

    static void StartFetching(WashPlaythrough playthrough, WashTool tool)
    {
        playthrough.WaitForWorker();
        playthrough.Worker.Transform.Position = playthrough.Wash.Transform.Position + new Vector3(4, 0, 1.5f);
        playthrough.Tap(tool);
    }

    static void StartUsing(WashPlaythrough playthrough, WashTool tool)
    {
        playthrough.Fetch(tool);
        playthrough.WaitForWorker();
        playthrough.Worker.Transform.Position = playthrough.Wash.Transform.Position + new Vector3(-2, 0, 1.5f);
        playthrough.TapTrain();
    }

    static void Interrupt(WashPlaythrough playthrough, WashTool tool, Interruption interruption)
    {
        if (interruption == Interruption.TrainLeaves)
        {
            playthrough.Play.LeaveStation().ReturnToStation();
            return;
        }
        var finger = interruption == Interruption.WorkerTaken ? playthrough.TouchWorker() : playthrough.Play.Touch(tool.Name);
        finger.MoveTo(Screen.Size * new Vector2(.25f, .75f)).Lift();
    }
}
