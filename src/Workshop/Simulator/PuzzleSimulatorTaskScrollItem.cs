/*
 * Shows one task as a row with a number and a description. SetData keeps the task and two
 * callbacks, and the buttons only pass that task back, so whoever fills the list decides what
 * modifying and removing do.
 */
using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>A task in the list of those that will be played.</summary>
public sealed class PuzzleSimulatorTaskScrollItem : Component
{
    public Label mTaskDesc = null!;
    public Label mTaskNumber = null!;

    private PuzzleSimulateTask? mData;
    private Action<PuzzleSimulateTask>? mModifyCallBack;
    private Action<PuzzleSimulateTask>? mRemoveCallBack;

    public void SetData(int index, PuzzleSimulateTask task, Action<PuzzleSimulateTask> modify, Action<PuzzleSimulateTask> remove)
    {
        (mData, mModifyCallBack, mRemoveCallBack) = (task, modify, remove);
        // The index counts from 0, the label from 1.
        mTaskNumber.Text = $"{index + 1}";
        mTaskDesc.Text = GetTaskDesc(task.CurrentProperty);
    }

    public void OnClickModify()
    {
        if (mData != null)
            mModifyCallBack?.Invoke(mData);
    }

    public void OnClickRemove()
    {
        if (mData != null)
            mRemoveCallBack?.Invoke(mData);
    }

    private static string GetTaskDesc(PuzzleSimulateProperty property)
    {
        // The range needs one entry at least, and two for Sequence, or the indexer throws. For
        // stages 3, 8 and 9, Assignment gives "(1/3)"; for 3 and 9, Sequence gives "(3-9)".
        List<int> range = property.mStageStepRange;
        string stages = property.mStageStepType switch
        {
            StageStepType.Assignment => $"({1}/{range.Count})",
            StageStepType.Sequence => $"({range[0]}-{range[1]})",
            _ => "",
        };
        return $"{range[0]}번 스테이지{stages} 반복({property.GetStageLoopCount()}))";
    }
}
