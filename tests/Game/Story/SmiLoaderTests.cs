/*
 * Feeds small subtitle files to SmiLoader.SMIParsing and writes the resulting lines as one string,
 * so that time, position and text can be compared at a glance.
 */
namespace Tests.Game.Story;

public class SmiLoaderTests
{
    /// <summary>
    /// In the last case the text before the first SYNC is dropped, 10 stays ahead of 5 because
    /// nothing is sorted, and &lt;/BODY&gt; ends the reading before 20.
    /// </summary>
    [Theory]
    [InlineData("<SYNC Start=1500><P Class=W>Hello<br>there", "1500 Hello/there")]
    [InlineData("<SYNC Start= 1500 ><P>Hello", "1500 Hello")]
    [InlineData("<SYNC Start=1500><P Class=W>&nbsp;", "1500 ")]
    [InlineData("<SYNC Start=1500><P Class=W>one \n<!-- <SYNC Start=7> -->\ntwo \nthree\n<SYNC Start=1600><P>four", "1500 one two three|1600 four")]
    [InlineData("<SYNC Start=soon>now\n<SYNC>never\n<SYNC Start=5", "0 now|5 ")]
    [InlineData("<SYNC Start=10>One <font color=red>red</font> <i>hat</i>, 2 < 3 > 1", "10 One red hat, 2 < 3 > 1")]
    [InlineData(@"<SYNC Start=10>{\an8}Above", "10 ^[00ffff]Above")]
    [InlineData("chatter\r\n<SYNC Start=10>a\r<SYNC Start=5>b\n</BODY>\n<SYNC Start=20>c", "10 a|5 b")]
    public void ReadsWhatIsSaid(string body, string expected)
    {
        List<SubtitleSMI>? lines = SmiLoader.SMIParsing(new StringReader($"<SAMI>\n<HEAD>\n<BODY>\n{body}"));

        // Entries are parted by |, a line break shows as / and mPosType 1 as ^.
        Assert.Equal(expected, string.Join('|', lines!.Select(
            line => $"{line.mFrame} {(line.mPosType == 1 ? "^" : "")}{line.mContext.Replace('\n', '/')}")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<sami>\n<BODY>\n<SYNC Start=1>a")]
    [InlineData("<SAMI> \n<BODY>\n<SYNC Start=1>a")]
    [InlineData("<SAMI>\n<SYNC Start=1>a")]
    public void RefusesOtherFiles(string file) => Assert.Null(SmiLoader.SMIParsing(new StringReader(file)));
}
