/*
 * Checks the order in which Fsm leaves, enters and steps its states. ChangeState only names the
 * follower; LateUpdate brings it in, and Update steps the current state. Noted writes its calls
 * into a log shared by a test's states, which is then compared as a whole.
 */
namespace Tests.Game.Core.States;

public class FsmTests
{
    [Fact]
    public void TheLastStateNamedFollowsOnceTheOldOneIsLeft()
    {
        List<string> log = [];
        Fsm fsm = new();
        fsm.ChangeState(new Noted("a", log));
        fsm.LateUpdate();
        fsm.Update();

        fsm.ChangeState(new Noted("b", log));
        fsm.ChangeState(new Noted("c", log));
        // Adds no second "a step": once a follower is named, the old state isn't stepped any more.
        // State b was replaced before its turn and is never entered.
        fsm.Update();
        fsm.LateUpdate();

        Assert.Equal(["a in", "a step", "a out", "c in"], log);
    }

    [Fact]
    public void AStateMayNameItsFollowerWhileItIsLeft()
    {
        List<string> log = [];
        Fsm fsm = new();
        fsm.ChangeState(new Noted("a", log) { Left = () => fsm.ChangeState(new Noted("b", log)) });
        fsm.LateUpdate();

        // Null leaves a without a follower, but a names b from within its OnExit, and that name
        // must not be lost when the change is completed.
        fsm.ChangeState(null);
        fsm.LateUpdate();
        fsm.LateUpdate();
        fsm.Update();

        Assert.Equal(["a in", "a out", "b in", "b step"], log);
    }

    private sealed class Noted(string name, List<string> log) : FsmState
    {
        public Action? Left { get; init; }

        public override bool OnEnter()
        {
            log.Add(name + " in");
            return base.OnEnter();
        }

        public override bool OnExit()
        {
            log.Add(name + " out");
            // Runs inside the exit, so that a test can call ChangeState in the middle of a change.
            Left?.Invoke();
            return base.OnExit();
        }

        public override bool Update()
        {
            log.Add(name + " step");
            return true;
        }
    }
}
