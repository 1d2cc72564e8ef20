namespace Game.Town.Tower;

/// <summary>Sends the cars below it past the tower, one after the other and over again, while it is shown.</summary>
public sealed class UILobbyCarAction_Manger : Component
{
    private UILobbyCarAction[] cars = [];
    private int mLoopIndex;

    protected override void OnShown()
    {
        cars = [.. Node.GetAll<UILobbyCarAction>(Search.BelowWithHidden)];
        foreach (UILobbyCarAction car in cars)
            car.InitPos();
        Run(MoveLoopRoutine());
    }

    private IEnumerator<Wait> MoveLoopRoutine()
    {
        while (cars.Length > 0)
        {
            UILobbyCarAction car = cars[mLoopIndex];
            mLoopIndex = (mLoopIndex + 1) % cars.Length;
            car.Drive();
            yield return Wait.Seconds(car.mNextActionDelay);
        }
    }
}
