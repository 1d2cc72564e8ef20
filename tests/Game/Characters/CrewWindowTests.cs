using Game.Tests.Account;
using Game.Tests.Stage;
using Server;

namespace Game.Tests.Characters;

/// <summary>Where helpers come from, with a real server behind it.</summary>
public sealed class CrewWindowTests : IDisposable
{
    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("crew-").FullName;
    private readonly Visit visit;

    public CrewWindowTests()
    {
        visit = new Visit(world, folder);
        visit.GoToLobby();
    }

    public void Dispose()
    {
        visit.Dispose();
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheFirstDrawOfTheDayIsFreeAndHatches()
    {
        UIUtils.CreateGachaUI();
        UIWindowGacha machine = WaitFor<UIWindowGacha>();
        Assert.Equal([true, false], machine.mGachaBtn.Select(group => group.Active));

        visit.Click(machine, "draw");
        UIWindowGachaResult egg = WaitFor<UIWindowGachaResult>();
        int drawn = ((UIWindowGachaResultData)egg.GetInfoData()!).mCharacterIdnex;
        Assert.True(InventoryManager.Instance.GetCharacterLevel(drawn) > 0);
        Assert.Equal(GameTableManager.GetText(GameTableManager.GetNullableData<CharacterTable>(drawn)!.Value.name), egg.mCharName.Text);

        visit.Click(egg, "hello");
        visit.App.StepFor(1);
        Assert.Equal([false, true], machine.mGachaBtn.Select(group => group.Active));
        machine.OnKeyEscapeExcute();
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
    }

    private T WaitFor<T>() where T : UIBaseWindow
    {
        visit.WaitFor(() => StageGame.Open<T>() != null && !UIUtils.IsCurtainDown && !visit.App.Input.Locks.Any, typeof(T).Name);
        return StageGame.Open<T>()!;
    }
}
