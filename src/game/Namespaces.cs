namespace Game.Battle.Core { }
namespace Game.I18n { }
