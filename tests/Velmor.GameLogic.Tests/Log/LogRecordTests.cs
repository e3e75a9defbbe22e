/*
 * Checks that log records pass through XML unchanged and that damaged ones are refused. Read wraps
 * one element in an ActionLog root and lets the log of the match load it; Write puts a record into
 * the emptied history and returns the elements the log makes of it. The element name, such as L9,
 * selects the class of the record, while attributes and child elements carry its values.
 */
using System.Xml;
using System.Xml.Linq;

namespace Velmor.GameLogic.Tests.Log;

public class LogRecordTests
{
    readonly GameManager match = Matches.Local(Faction.Dovida, Faction.Rovuzu);

    string Write(LogInfo record)
    {
        // Read leaves its record in the same log, so without this step a round trip would write
        // the record twice.
        match.actionLog.Clear();
        // Goes straight into the live history instead of through LogInfoReported, so that nothing
        // is joined or held back.
        match.actionLog.GetLogHistory().Add(record);
        using var text = new StringWriter();
        // The writer has to be disposed before the text is read, or part of the output could still
        // sit in its buffer.
        using (var writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true }))
        {
            writer.WriteStartElement("ActionLog");
            match.actionLog.WriteXml(writer);
            writer.WriteEndElement();
        }
        // Drops the root and joins what is left without indentation, so a log that writes no
        // element gives an empty text.
        return string.Concat(XElement.Parse(text.ToString()).Elements().Select(element => element.ToString(SaveOptions.DisableFormatting)));
    }

    LogInfo Read(string element)
    {
        using var reader = XmlReader.Create(new StringReader($"<ActionLog>{element}</ActionLog>"));
        // Places the reader on the ActionLog element, which is where ReadXml is to begin.
        reader.MoveToContent();
        match.actionLog.ReadXml(reader);
        return Assert.Single(match.actionLog.GetLogHistory());
    }

    /// <summary>
    /// The comparison is by text, so a case must name its attributes in the order in which the log
    /// writes them. Cases that repeat an element show which parts may be absent, such as L4 with
    /// and without TopAction.
    /// </summary>
    [Theory]
    [InlineData("""<L0 Player="2"><Resources R1="2" R4="1" /></L0>""")]
    [InlineData("""<L1 Placement="4" Player="2" Type="26" Amount="3" />""")]
    [InlineData("""<L2 Player="2" Encounter="1" Type="5"><Hex X="2" Y="1" /><Unit Id="0" Type="0" /><Resources R0="0" R2="1" /></L2>""")]
    [InlineData("""<L3 Placement="0" Player="2" X="2" Y="1" Winner="2" Defeated="4" Popularity="1" WinnerAbility="">"""
        + """<WP SPower="2" CPower="5"><CC>2 3 </CC></WP><DP SPower="0" CPower="0"><CC /></DP><Unit Owner="4" Id="1" Type="2" /></L3>""")]
    [InlineData("""<L2 Player="2" Type="5"><Resources R0="0" R2="0" R1="1" R3="0" /></L2>""")]
    [InlineData("""<L3 Placement="0" Player="2" Type="16" X="2" Y="1" Winner="2" Defeated="4"><WP SPower="0" CPower="0" /><DP SPower="0" CPower="0" /></L3>""")]
    [InlineData("""<L4 Placement="4" Player="2" DownAction="4" TopAction="2" Resource="1" />""")]
    [InlineData("""<L4 Placement="4" Player="2" DownAction="0" />""")]
    [InlineData("""<L5 Placement="4" Player="2" DownAction="1" Bonus="3" />""")]
    [InlineData("""<L5 Placement="4" Player="2" DownAction="4" />""")]
    [InlineData("""<L6 Placement="4" Player="2" />""")]
    [InlineData("""<L7 Placement="4" Player="2" />""")]
    [InlineData("""<L8 MillUsed="'" Player="2"><Hex X="2" Y="1" Amount="2" /></L8>""")]
    [InlineData("""<L9 Player="2" Type="9" Amount="2"><PayLog><L1 Player="2" Amount="1" /></PayLog>"""
        + """<GainLog><L12 Placement="0" Player="2" Spied="4" /></GainLog></L9>""")]
    [InlineData("""<L10 Player="2" Type="22" />""")]
    [InlineData("""<L11 Player="2" />""")]
    [InlineData("""<L11 Player="2" X="2" Y="1" Amount="2" />""")]
    [InlineData("""<L13 Placement="0" Player="2" StarType="4" Stars="3" />""")]
    [InlineData("""<L14 Placement="0" Player="4" Action="2" TokenOwner="4" Token="3"><Unit Owner="2" Id="0" Type="0" /></L14>""")]
    [InlineData("""<L15 Placement="0" Player="2" From="2" To="4" Amount="5" />""")]
    public void A_record_read_back_writes_the_same_element(string element) => Assert.Equal(element, Write(Read(element)));

    [Fact]
    public void Kinds_follow_from_the_stored_type()
    {
        // Neither element names a resource: Gained and Resource are worked out from Type, here 9
        // for a gain of power and 26 for a payment of power.
        Assert.Equal(GainType.Power, Assert.IsType<GainNonboardResourceLogInfo>(Read("""<L9 Player="2" Type="9" Amount="2" />""")).Gained);
        Assert.Equal(PayType.Power, Assert.IsType<PayNonboardResourceLogInfo>(Read("""<L1 Player="2" Type="26" Amount="2" />""")).Resource);
    }

    [Fact]
    public void A_structure_that_never_came_onto_the_board_leaves_an_entry_without_it()
    {
        // BuildingType is given but no place for it. The record must still load, with both the
        // structure and its position null.
        var record = Assert.IsType<BuildLogInfo>(Read("""<L6 Placement="4" Player="2" BuildingType="1" />"""));

        Assert.Equal((LogInfoType.Build, null, null), (record.Type, record.PlacedBuilding, record.Position));
    }

    /// <summary>
    /// Among the cases are an unknown element, a missing player, an amount that is no number, and
    /// parts of the wrong kind inside GainLog and PayLog. ThrowsAny accepts derived exceptions too,
    /// so the cases demand that reading fails but not with which type.
    /// </summary>
    [Theory]
    [InlineData("""<L16 Player="2" />""")]
    [InlineData("""<L9 Amount="2" />""")]
    [InlineData("""<L9 Player="2" Amount="two" />""")]
    [InlineData("""<L2 Player="2"><Hex X="8" Y="0" /></L2>""")]
    [InlineData("""<L14 Player="4" Action="0" TokenOwner="4" Token="4" />""")]
    [InlineData("""<L9 Player="2" Amount="2"><GainLog><L13 Player="2" StarType="4" Stars="3" /></GainLog></L9>""")]
    [InlineData("""<L9 Player="2" Amount="2"><PayLog><L9 Player="2" Amount="2" /></PayLog></L9>""")]
    public void Damaged_records_are_refused(string element) => Assert.ThrowsAny<Exception>(() => Read(element));

    [Fact]
    public void A_record_without_a_form_of_its_own_is_left_out() => Assert.Equal("", Write(new LogInfo(match)));
}
