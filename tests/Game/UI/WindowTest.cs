/*
 * Sets up a small app for window tests, with tables and templates written here instead of the
 * packaged ones. The constructor mounts them, runs the table loader to its end and initializes the
 * shared UIManager, in this order. Constructors of derived classes run afterwards and can mount
 * further tables over these.
 */
namespace Tests.Game.UI;

/// <summary>An app with the plainest windows: no frames, no texts and no animators.</summary>
public abstract class WindowTest : AppTest
{
    /// <summary>
    /// This is UIManager.Instance itself, so windows opened through static methods such as
    /// UIWindowToast.Open can be found here too.
    /// </summary>
    protected readonly UIManager windows;

    protected WindowTest()
    {
        app.Assets.UseNothingPackaged();
        // A path in uiprefab.csv names the template mounted below, as "dialog" does
        // "dialog.prefab". A new window needs both entries. In the templates, "." refers to the
        // node itself and other names to nodes inside, so renaming a node means changing the
        // attributes that point to it.
        app.Assets.MountBuiltIn(new AssetTexts
        {
            ["tables/uiprefab.csv"] = """
                index,bundle,preloadstate,path
                10000,0,0,fade
                10001,0,0,dialog
                10002,0,0,toast
                10006,0,0,network
                20003,0,0,loading
                20005,0,0,curtain
                """,
            ["tables/text_system_en.csv"] = "index,text\n100000089,Quit?\n100000094,No answer\n100000125,Preparing\n100000126,Loading",
            ["fade.prefab"] = """
                <template><component type="Panel" Layer="Top"/><component type="FadeAction" mSpriteFade="cover"/>
                  <component type="UIWindowFade" mPanel="." mFade="."/><picture name="cover"/></template>
                """,
            ["dialog.prefab"] = """
                <template><component type="Panel" Layer="Middle"/>
                  <component type="UIWindowDialogCommon" mPanel="." mDescription="text" mButtons="confirm cancel"/>
                  <label name="text"/><area name="confirm" Size="90,90"/><area name="cancel" Size="90,90" at="200,0"/></template>
                """,
            ["toast.prefab"] = """
                <template><component type="Panel" Layer="Top"/><component type="Motion" What="Alpha" From="1" To="0" PlaysWhenShown="false"/>
                  <component type="UIWindowToast" mPanel="." mTweenAlpha="." mLabelToastMessage="text"/><label name="text"/></template>
                """,
            ["curtain.prefab"] = """
                <template><component type="Panel" Layer="Top"/><component type="UIWindowSceneLoading" mPanel="."/></template>
                """,
            ["loading.prefab"] = """
                <template><component type="Panel" Layer="Top"/>
                  <component type="UIWindowLoading" mPanel="." mPatchSlider="bar" mPatchLabel="status"/>
                  <slider name="bar"/><label name="status"/></template>
                """,
            ["ui/prefabs/indicator.prefab"] = "<template><area name='cover'/><node name='ani'/></template>",
            ["network.prefab"] = """
                <template><component type="Panel" Layer="Middle"/><component type="UINetworkErrorPopup" mPanel="."/></template>
                """,
        });
        // The loader works in steps that would be spread over frames. The empty loop runs them all
        // at once and ignores the waits they yield.
        for (IEnumerator<Wait> steps = GameTableManager.Instance.LoadResourcesTables(); steps.MoveNext();)
        {
        }
        windows = UIManager.Instance;
        windows.Initialize();
    }
}
