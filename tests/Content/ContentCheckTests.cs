using System.Text;
using Content.Checks;

namespace Content.Tests;

/// <summary>A small content in which all is well, and one file at a time that breaks it.</summary>
public class ContentCheckTests
{
    private static readonly (string Bundle, string Name, string Text)[] Sound =
    [
        ("tiles", "Assets/Datas/atlas/board.csv", "name,page,x,y,w,h,width,height,left,top,right,bottom,pivotX,pivotY\ncrate,p.png,0,0,1,1,1,1,0,0,0,0,0,0\n"),
        ("effects", "Assets/Datas/effects/prefabs/puff.prefab", "<template name='puff'>\n<emitter image='crate'/>\n</template>"),
        ("sounds", "Assets/Datas/sounds/ui/click.ogg", ""),
        ("tables", "Assets/Datas/tables/sound.csv", "index,soundType,name\n1,UI,click.ogg\n"),
        ("tables", "Assets/Datas/tables/effect.csv", "index,fxResource,fxSound\n7,puff,1\n"),
        ("tables", "Assets/Datas/tables/stage.csv", "index,mapId\n1,{7}\n"),
        ("levels", "Assets/Datas/levels/7.json", "{}"),
        ("tables", "Assets/Datas/tables/text_en.csv", "index,text\n1,Hello\n"),
        ("tables", "Assets/Datas/tables/text_kr.csv", "index,text\n1,안녕\n"),
    ];

    [Theory]
    [InlineData("effects/prefabs/puff.prefab", "<template name='puff'>\n<emitter image='crate'/>\n</template>", null)]
    [InlineData("effects/prefabs/puff.prefab", "<template name='puff'>\n<emitter image='crates'/>\n</template>", "(2): Image: there is no sprite 'crates'")]
    [InlineData("effects/prefabs/puff.prefab", "<template name='puff'>\n<emitter imagee='crate'/>\n</template>", "(2): Emitter has no member 'imagee'")]
    [InlineData("effects/prefabs/puff.prefab", "<template name='puff'>\n\n<use template='parts/box'/>\n</template>", "(3): there is no template 'parts/box'")]
    [InlineData("tables/effect.csv", "index,fxResource,fxSound\n7,puff,1\n8,poof,\n", "(3): fxResource: there is no template 'effects/prefabs/poof'")]
    [InlineData("tables/effect.csv", "index,fxResource,fxSound\n7,puff,2\n", "(2): fxSound: SoundData has no row 2")]
    [InlineData("tables/effect.csv", "index,fxResource,fxSound\n7,puff\n", "(2): there are 2 cells for 3 columns")]
    [InlineData("tables/effect.csv", "index,fxResource,fxSound\n7,puff,\n7,puff,\n", "(3): another row has the key 7")]
    [InlineData("tables/sound.csv", "index,soundType,name\n1,Play,click.ogg\n", "(2): name: there is no sound 'sounds/play/click.ogg'")]
    [InlineData("tables/sound.csv", "index,soundType,name\n1,Ui,click.ogg\n", "(2): soundType: 'Ui' is no SoundType")]
    [InlineData("tables/stage.csv", "index,mapId\n1,{7}\n", null)]
    [InlineData("tables/stage.csv", "index,mapId\n1,{8}\n", "(2): mapId: there is no level 8")]
    [InlineData("levels/7.json", """{ "width": 2, "height": 1, "goalposts": [2] }""", "(0): level 7.json: the board has no cell 2")]
    [InlineData("levels/7.json", """{ "tileLayers": { "Center": [{ "index": 5 }] } }""", "(0): level 7.json: there is no block 5")]
    [InlineData("tables/text_kr.csv", "index,text\n", "(0): the text 1 of other languages is missing")]
    [InlineData("tables/text_kr.csv", "index,text\n1,안녕 {0}\n", "(0): the text 1 has the places '{0}', but '' in another language")]
    public void TellsWhatIsBrokenAndWhere(string file, string text, string? problem)
    {
        var items = Sound.Select(item => new ContentItem(item.Bundle, item.Name,
            Encoding.UTF8.GetBytes(item.Name.EndsWith(file, StringComparison.Ordinal) ? text : item.Text),
            item.Name["Assets/Datas/".Length..]));

        var problems = ContentCheck.Run([.. items]).Select(found => found.ToString()).ToList();

        if (problem == null)
            Assert.Empty(problems);
        else
            Assert.Contains(file + problem, problems);
    }
}
