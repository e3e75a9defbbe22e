/// <summary>
/// Every sound effect. The names are also the labels of the sound list and the names of the files, so their spelling stays as it is.
/// </summary>
public enum SoundEnum
{
    /// <summary>
    /// Alert is 0, so a ButtonClickSound whose soundEnum was left unset plays it. Values are
    /// numbered by position: a name put in anywhere but at the end shifts the ones after it.
    /// </summary>
    Alert, AlertFadeOut, AttacBolsterAmmoLoad, AttacBolsterAmmoUnload, AttackBegnActionCrossClick, AttackCombatAbilityInfo, AttackFightButtonClick,
    /// <summary>
    /// WorldSFX.Find turns the value into its name and compares that with the labels exactly, case
    /// included. AttacSetPower finds only an entry "AttacSetPower"; any other spelling in the list
    /// gives a warning and no sound.
    /// </summary>
    AttackResultInfo, AttacSetPower, ClickMainCharracter, ClickMech, ClickWorker, CommonBgGreenButton, CommonCheckBoxV1, CommonCheckBoxV2,
    /// <summary>
    /// The word Loop in a name, as in EndOfTurnBulbLoop or GlowLoop, repeats nothing by itself.
    /// WorldSFXManager sets looping on the source for AudioSourceType.Loops, so the caller has to
    /// pass that type as well.
    /// </summary>
    CommonCheckBoxV3, EncounterChoose, EncounterCoinFlip, EncounterHover, EncounterShow, EncounterStart, EndOfTurnBulbLoop, EndOfTurnButtonClick,
    EndOfTurnHover, EnlistBolsterAmmoClick, EnlistEarnCashClick, EnlistGainPowerClick, EnlistPopularityClick, ExitButton, FactoryActonChoose,
    FactoryActonClick, FactoryCardClick, FactoryCardsAppear, FactorySelectAndPayGlow, GameInfooIntro, GlowLoop, GuiChatButton,
    GuiOjectivesComplitedClick, GuiShowHideMapMarkers, GuiShowMapMarkers, GuiUpperBeltClick, GuiUpperBeltHover, GuiUpperBeltRoll, MechDeploy,
    MechLoad, MechMenuChoose, MechMove, MechUnload, MenuClick, MenuHotSeatButton, MenuHoverOverMenu, MoveForAttackPosition, MoveHoverOverHex,
    MovePlayer, MoveWorker, NewTurnVaruzaTheme, NewTurnRovuzuTheme, NewTurnDezevezTheme, NewTurnDudarorTheme, NewTurnVuveveTheme,
    /// <summary>
    /// PlayersBoardBolsterPowerConfirm and PlayersBoardBolsterPowerConfrm are two separate values,
    /// and each needs an entry of its own in the sound list.
    /// </summary>
    PlayersBoardBolsterAmmoClick, PlayersBoardBolsterAmmoConfrm, PlayersBoardBolsterPowerClick, PlayersBoardBolsterPowerConfirm,
    PlayersBoardBolsterPowerConfrm, PlayersBoardBuildArmory, PlayersBoardBuildClick, PlayersBoardBuildConfrm, PlayersBoardBuildMill,
    PlayersBoardBuildMine, PlayersBoardBuildMonument, PlayersBoardBulbGlow, PlayersBoardChooseToBuildArmory, PlayersBoardChooseToBuildMill,
    PlayersBoardChooseToBuildMine, PlayersBoardChooseToBuildMonument, PlayersBoardDeplyClick, PlayersBoardDeplyConfrm, PlayersBoardEarnCashClic,
    PlayersBoardEarnCashConfrm, PlayersBoardEnlistClick, PlayersBoardEnlistConfrm, PlayersBoardGainPopularityClick, PlayersBoardGainPopularityConfrm,
    PlayersBoardInactiveScreenClick, PlayersBoardLightsOn, PlayersBoardMoveClick, PlayersBoardMoveConfirm, PlayersBoardProduceClick,
    PlayersBoardProduceConfirm, PlayersBoardReverseUsingClick, PlayersBoardShowEnemysboardHold, PlayersBoardShowEnemysboardRelease,
    PlayersBoardTradeClick, PlayersBoardTradeConfrm, PlayersBoardUpgradeChoose, PlayersBoardUpgradeClick, PlayersBoardUpgradeConfrm,
    ProduceClickHammerOnGameBoard, ProduceGrain, ProduceIron, ProduceMillsIconClick, ProduceOil, ProduceSwitch, ProduceWood, ProduceWorker,
    RecruitBonusBolsterAmmoClick, RecruitBonusEarnCashClick, RecruitBonusGainPowerClick, RecruitBonusPopularityClick, SetBuilding, BigHit, CardIn,
    FactionsPresentationAmbient, MidHit1, MidHit2, MidHit3, PageTurn1, PageTurn2, PageTurn3, PageTurn4, PageTurn5, RoundStart, RoundStart1,
    /// <summary>
    /// WinTheme is also a member of AudioSourceType, but nothing links the two: this one picks the
    /// clip, the other the source.
    /// </summary>
    TradeGrain, TradeHover, TradeIron, TradeOil, TradeWood, TransportLoad, TransportUnload, UseGrain, UseIron, UseOil, UseWood, WinTheme,
    WorkerUnload, YouGainInfoV1, YouGainInfoV2, YouGainInfoV3, YouGainInfoV4,
}
